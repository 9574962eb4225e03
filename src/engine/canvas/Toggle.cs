namespace Mossbell.Engine;

/// <summary>On or off. In a group, the one that is switched on switches the others off.</summary>
public sealed class Toggle : Pressable, IPointerClick
{
    bool isOn;

    /// <summary>Shown while it is on, and while it is off.</summary>
    public SceneObject? On { get; set; }
    public SceneObject? Off { get; set; }
    /// <summary>By default the nearest one above.</summary>
    public ToggleGroup? Group { get; set; }

    public Listeners<bool> Changed { get; } = new();

    public bool IsOn
    {
        get => isOn;
        set { if (value || !Created || Group.Alive() is null or { AllowNone: true }) Switch(value); }
    }

    internal void Switch(bool on)
    {
        if (isOn == on) return;
        isOn = on;
        Show();
        if (on && Created) Group.Alive()?.SwitchOffOthers(this);
        Changed.Invoke(on);
    }

    protected internal override void OnCreate()
    {
        base.OnCreate();
        Group ??= Object.Parent?.GetAbove<ToggleGroup>();
        Group.Alive()?.Add(this);
        Show();
    }

    protected internal override void OnDestroy() => Group.Alive()?.Remove(this);

    public void OnPointerClick(PointerEvent e) { if (Interactable) IsOn = !isOn; }

    void Show()
    {
        On.Alive()?.SetActive(isOn);
        Off.Alive()?.SetActive(!isOn);
    }
}

/// <summary>At most one of its toggles is on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// <summary>Lets the player switch off the last one.</summary>
    public bool AllowNone { get; set; }

    /// <summary>The toggle that is on, or none.</summary>
    public Toggle? Chosen => toggles.Find(static t => t.IsOn);

    internal void Add(Toggle toggle) => toggles.Add(toggle);
    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen)
    {
        for (int i = 0; i < toggles.Count; i++) if (toggles[i] != chosen) toggles[i].Switch(false);
    }
}

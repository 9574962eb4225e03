using System.Diagnostics;
using Mossbell.Desktop;
using Mossbell.Engine;
using Mossbell.Game;

ComponentTypes.Add(typeof(GameMain).Assembly);
Resources.Open("build/content");
using var window = new Window("Mossbell", 1440, 810);
var picture = new Picture(window.Gl);
World.Begin();
Resources.Load<Template>(args[0])!.Instantiate();
for (int i = 0; i < 3; i++) World.Current.Step(picture.Draw);
var sw = Stopwatch.StartNew();
for (int i = 0; i < 20; i++) World.Current.Step(picture.Draw);
window.Gl.Finish();
Console.WriteLine($"{sw.ElapsedMilliseconds / 20.0} ms, {picture.Triangles} triangles, {picture.Calls} calls");
picture.Save("artifacts/trial.png");

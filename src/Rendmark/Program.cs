using Rendmark.Engine.Scenes;

Application.Start();
Application.End();

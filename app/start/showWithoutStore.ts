import { Navigation, type ScreenComponent } from '#/platform/navigation';

/** Shows a screen in place of the app, from edge to edge. It needs no store. */
export const showWithoutStore = (name: string, component: ScreenComponent): Promise<void> => {
  Navigation.registerScreen(name, { component });
  const options = { topBar: { visible: false }, statusBar: { backgroundColor: 'transparent' } };
  return Navigation.setRoot({ root: { stack: { children: [{ component: { name, options } }] } } });
};

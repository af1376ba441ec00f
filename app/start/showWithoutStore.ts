import { Navigation, type ScreenComponent } from '#/platform/navigation';

export const showWithoutStore = (name: string, component: ScreenComponent): Promise<void> => {
  Navigation.registerScreen(name, { component });
  const options = { topBar: { visible: false }, statusBar: { backgroundColor: 'transparent' } };
  return Navigation.setRoot({ root: { stack: { children: [{ component: { name, options } }] } } });
};

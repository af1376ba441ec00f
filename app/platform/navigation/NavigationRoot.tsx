export const NavigationRoot = () => null;

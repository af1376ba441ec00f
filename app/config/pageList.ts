import { ScreenNames } from './ScreenNames';
import type { ScreenWithoutProps } from './ScreenProps';

const toTitle = (name: string) => name.charAt(0) + name.slice(1).toLowerCase().replaceAll('_', ' ');

export const pageList = Object.values(ScreenNames).map((name) => ({
  url: name as ScreenWithoutProps,
  title: toTitle(name),
}));

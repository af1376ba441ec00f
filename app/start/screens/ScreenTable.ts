import type { ReactNode } from 'react';

import type { ScreenProps } from '#/config/ScreenProps';

import type { ScreenProperties } from '../navigationHOC';

type ComponentWithProps<Props> =
  | ((props: Props) => ReactNode | Promise<ReactNode>)
  | (new (props: Props) => { render(): ReactNode });

export type ScreenTable = {
  readonly [Name in keyof ScreenProps]?: () => Promise<{
    default: ComponentWithProps<ScreenProps[Name] & ScreenProperties>;
  }>;
};

type PageProps<Load> = Load extends () => Promise<{ default: infer Page }>
  ? Page extends ((props: infer Props) => unknown) | (new (props: infer Props) => unknown)
    ? keyof Props
    : never
  : never;

/** Props that pages require but never get, such as misspelled ones. */
export type MissingProps<Table> = {
  [Name in keyof Table & keyof ScreenProps]: Exclude<
    PageProps<Table[Name]>,
    keyof ScreenProps[Name] | keyof ScreenProperties | 'context' | 'store' | 'key' | 'ref'
  >;
}[keyof Table & keyof ScreenProps];

import type { ReactNode } from 'react';

import type { ScreenProps } from '#/config/ScreenProps';

import type { ScreenProperties } from '../navigationHOC';

/** A component, function or class, that asks for nothing but `Props`. */
type ComponentWithProps<Props> =
  | ((props: Props) => ReactNode | Promise<ReactNode>)
  | (new (props: Props) => { render(): ReactNode });

/**
 * Which page stands behind a name: `HOME: () => import('#/pages/home')`. The page declares in `ScreenProps`
 * what it takes from its opener.
 */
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

/** What pages ask for and nobody gives them, such as a property whose name is misspelt. */
export type MissingProps<Table> = {
  [Name in keyof Table & keyof ScreenProps]: Exclude<
    PageProps<Table[Name]>,
    keyof ScreenProps[Name] | keyof ScreenProperties | 'context' | 'store' | 'key' | 'ref'
  >;
}[keyof Table & keyof ScreenProps];

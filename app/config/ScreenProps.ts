import type { PassProps } from '#/platform/navigation';

import type { ScreenName, StandaloneScreenName } from './ScreenNames';

/**
 * The props of each screen. A page declares them beside its component:
 *
 *     declare module '#/config/ScreenProps' {
 *       interface ScreenProps {
 *         WEB_VIEW: { uri: string; onClose?: () => void };
 *       }
 *     }
 */
export interface ScreenProps {}

/** Props of a screen that needs none. It needs no import inside a declaration of `ScreenProps`. */
export type NoProps = Record<never, never>;

export type PropsOf<Name extends keyof ScreenProps> = ScreenProps[Name] & { componentId: string };

export type AnyScreenName = ScreenName | StandaloneScreenName;

type OpenerProps<Name extends AnyScreenName> = Name extends keyof ScreenProps
  ? keyof ScreenProps[Name] extends never
    ? Record<string, never>
    : ScreenProps[Name]
  : PassProps;

/** Props that fit every one of several screens, for when the name is only known at runtime. */
type CommonOpenerProps<Name extends AnyScreenName> = (
  Name extends unknown ? (props: OpenerProps<Name>) => void : never
) extends (props: infer Props) => void
  ? Props
  : never;

export type ScreenToOpen<Name extends AnyScreenName> = {
  screen: Name;
} & (NoProps extends CommonOpenerProps<Name>
  ? { passProps?: CommonOpenerProps<Name> }
  : { passProps: CommonOpenerProps<Name> });

export type ScreenWithoutProps = {
  [Name in ScreenName]: NoProps extends OpenerProps<Name> ? Name : never;
}[ScreenName];

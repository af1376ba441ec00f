import type { PassProps } from '#/platform/navigation';

import type { ScreenName, StandaloneScreenName } from './ScreenNames';

/**
 * What each screen takes from its opener. A page says it beside its component:
 *
 *     declare module '#/config/ScreenProps' {
 *       interface ScreenProps {
 *         WEB_VIEW: { uri: string; onClose?: () => void };
 *       }
 *     }
 */
export interface ScreenProps {}

/** Of a screen that takes nothing. Inside the declaration it needs no import. */
export type NoProps = Record<never, never>;

/** What a page's component receives. */
export type PropsOf<Name extends keyof ScreenProps> = ScreenProps[Name] & { componentId: string };

export type AnyScreenName = ScreenName | StandaloneScreenName;

/** A screen without a page of its own takes anything. */
type OpenerProps<Name extends AnyScreenName> = Name extends keyof ScreenProps
  ? keyof ScreenProps[Name] extends never
    ? Record<string, never>
    : ScreenProps[Name]
  : PassProps;

/** What suits every one of several screens, where the name is not known beforehand. */
type CommonOpenerProps<Name extends AnyScreenName> = (
  Name extends unknown ? (props: OpenerProps<Name>) => void : never
) extends (props: infer Props) => void
  ? Props
  : never;

/** A screen's name with its properties, which can be left out where it needs none. */
export type ScreenToOpen<Name extends AnyScreenName> = {
  screen: Name;
} & (NoProps extends CommonOpenerProps<Name>
  ? { passProps?: CommonOpenerProps<Name> }
  : { passProps: CommonOpenerProps<Name> });

/** The screens that open by their name alone. */
export type ScreenWithoutProps = {
  [Name in ScreenName]: NoProps extends OpenerProps<Name> ? Name : never;
}[ScreenName];

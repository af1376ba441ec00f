import { NavigationService } from '#/config/NavigationService';
import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import type { NoProps, ScreenProps } from '#/config/ScreenProps';
import { keyMirror } from '#/models/base/keyMirror';
import { type Failure, isFailure, type RootState, type StoreAccess } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';

import { closeWhileAdvancing, hasLeftScreen } from './advances';
import type { Flow } from './Flow';
import type { FlowPassProps, StepProps } from './FlowPassProps';
import { flowStore } from './flowStore';
import { reportFlowError } from './reportFlowError';
import { setCurrentTrip } from './setCurrentTrip';

export const PageType = keyMirror('PAGE', 'MODAL', 'RESET_TO');
export type PageType = keyof typeof PageType;

export const PageFlowValidationGuideType = keyMirror('CONFIRM', 'SKIP', 'POP_TO_ROOT');

export interface CallingScreen {
  readonly props: Readonly<{
    componentId: string;
    isModal?: boolean;
    flowObject?: Flow;
    pageName?: string;
  }>;
}

export interface GuideInput {
  state: RootState;
  store: StoreAccess;
  passProps: FlowPassProps;
}

/**
 * SKIP continues with the next page, POP_TO_ROOT ends the flow, and another flow takes over. After
 * a failure, or if the guide throws, the user stays on the screen and sees the error. CONFIRM
 * shows the page.
 */
export type GuideResult = keyof typeof PageFlowValidationGuideType | Flow | Failure;

export type PageGuide = (input: GuideInput) => GuideResult | Promise<GuideResult>;

export interface PageOptions {
  pageType?: PageType;
  defaultPassProps?: FlowPassProps;
  shouldPersistPassProps?: boolean;
  willSelfClose?: boolean;
}

type ScreenPropsOrEmpty<Name extends ScreenName> = Name extends keyof ScreenProps
  ? ScreenProps[Name]
  : object;

type RequiredPassProps<Name extends ScreenName> = {
  [
    Key in Exclude<
      keyof ScreenPropsOrEmpty<Name>,
      'flowObject' | 'pnrCode' | 'legCode'
    > as undefined extends ScreenPropsOrEmpty<Name>[Key] ? never : Key
  ]: ScreenPropsOrEmpty<Name>[Key];
};

export type PageOptionsArguments<Name extends ScreenName> =
  NoProps extends RequiredPassProps<Name>
    ? [options?: PageOptions]
    : [options: PageOptions & { defaultPassProps: RequiredPassProps<Name> }];

export class Page<Name extends ScreenName = ScreenName> {
  readonly pageType: PageType;
  readonly defaultPassProps: FlowPassProps;
  readonly shouldPersistPassProps: boolean;
  readonly willSelfClose: boolean;
  private guide: PageGuide = () => PageFlowValidationGuideType.CONFIRM;

  constructor(
    readonly path: Name,
    ...[options]: PageOptionsArguments<Name>
  ) {
    const {
      pageType = PageType.PAGE,
      defaultPassProps = {},
      shouldPersistPassProps = false,
      willSelfClose = false,
    }: PageOptions = options ?? {};
    if (willSelfClose && pageType !== PageType.MODAL) {
      throw new Error('selfClose is only possible with modal');
    }
    this.pageType = pageType;
    this.defaultPassProps = defaultPassProps;
    this.shouldPersistPassProps = shouldPersistPassProps;
    this.willSelfClose = willSelfClose;
  }

  setValidationGuide(guide: PageGuide): this {
    this.guide = guide;
    return this;
  }

  async next(
    screen: CallingScreen,
    flow: Flow,
    passProps: FlowPassProps,
    current?: Page,
  ): Promise<void> {
    const merged = {
      ...this.defaultPassProps,
      ...flow.getPersistedPassProps(screen, current),
      ...passProps,
      isModal: screen.props.isModal ?? false,
    };
    const { dispatch, getState } = await flowStore;
    const isOnScreen = () => !hasLeftScreen(screen.props.componentId);
    // `stop` shows the errors of the guide. If the user has left the screen, its requests must not
    // change the state, because the user may be working on another trip.
    const store = {
      dispatch: restrictDispatch(dispatch, { isCurrent: isOnScreen, showsFailure: false }),
      getState,
    };
    const stop = (reason: unknown) => this.stop(screen, flow, reason, current);
    try {
      const result = await this.guide({ state: getState(), store, passProps: merged });
      if (!isOnScreen()) return;
      if (isFailure(result)) {
        await stop(result);
      } else if (result === PageFlowValidationGuideType.SKIP) {
        await flow.getNextPageFlowByPageFlow(this)?.next(screen, flow, passProps, current);
      } else if (result === PageFlowValidationGuideType.POP_TO_ROOT) {
        await leaveFlow(screen);
      } else if (typeof result === 'object') {
        await closeSelfClosingModal(screen, current);
        await result.advance(screen, merged);
      } else {
        await this.show(screen, flow, merged, current);
      }
    } catch (error) {
      await stop(error);
    }
  }

  private async show(screen: CallingScreen, flow: Flow, merged: FlowPassProps, current?: Page) {
    flow.setPersistPassProps(this.shouldPersistPassProps ? Object.keys(merged) : [], this.path);
    await closeSelfClosingModal(screen, current);
    const { pnrCode, legCode } = merged;
    if (pnrCode && legCode) setCurrentTrip(await flowStore, pnrCode, legCode);

    const { componentId } = screen.props;
    const passProps: StepProps = { ...merged, flowObject: flow };
    // The type of the props was checked when the page was created.
    const nextScreen = { screen: this.path as ScreenName, passProps: passProps as never };
    // There is no stack for the first page of a flow, nor for a page after a modal that has just
    // closed.
    const hasStack = current && !current.willSelfClose;
    const pageType = this.pageType === 'PAGE' && !hasStack ? PageType.MODAL : this.pageType;
    if (pageType === PageType.MODAL) {
      passProps.isModal = true;
      await NavigationService.showModal(nextScreen);
    } else if (pageType === PageType.RESET_TO) {
      await NavigationService.resetTo(componentId, nextScreen);
    } else {
      await NavigationService.push(componentId, nextScreen);
    }
  }

  /**
   * Shows why the flow cannot continue. The user stays on the screen, unless it is only a loading
   * screen.
   */
  private async stop(screen: CallingScreen, flow: Flow, reason: unknown, current?: Page) {
    if (hasLeftScreen(screen.props.componentId)) return;
    if (current?.path === ScreenNames.LOADING_PAGE) await leaveFlow(screen);
    reportFlowError(await flowStore, `${flow.name} stopped before ${this.path}`, reason);
  }
}

const leaveFlow = ({ props: { componentId, isModal } }: CallingScreen): Promise<void> =>
  isModal ? NavigationService.dismissModal(componentId) : NavigationService.popToRoot(componentId);

const closeSelfClosingModal = async ({ props }: CallingScreen, current?: Page): Promise<void> => {
  if (!current?.willSelfClose) return;
  await closeWhileAdvancing(props.componentId, () =>
    NavigationService.dismissModal(props.componentId),
  );
};

import { NavigationService } from '#/config/NavigationService';
import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import type { NoProps, ScreenProps } from '#/config/ScreenProps';
import { keyMirror } from '#/models/base/keyMirror';
import { type Failure, isFailure, type RootState, type StoreAccess } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { cancelUnless } from '#/store/cancellation';

import { closeWhileAdvancing, hasLeftScreen } from './advances';
import type { Flow } from './Flow';
import type { FlowPassProps, StepProps } from './FlowPassProps';
import { flowStore } from './flowStore';
import { reportFlowError } from './reportFlowError';
import { setCurrentTrip } from './setCurrentTrip';

/** How a page opens: on the stack of the screen before it, in a modal, or in place of that stack. */
export const PageType = keyMirror('PAGE', 'MODAL', 'RESET_TO');
export type PageType = keyof typeof PageType;

export const PageFlowValidationGuideType = keyMirror('CONFIRM', 'SKIP', 'POP_TO_ROOT');

/** The screen that a flow goes on from: `{ props }` of a step, and of one outside the flow its id alone. */
export interface CallingScreen {
  readonly props: Readonly<{
    componentId: string;
    isModal?: boolean;
    /** The flow that opened the step, and the step's page in it. */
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
 * SKIP goes on to the page after, POP_TO_ROOT ends the flow, another flow takes over from here, and a
 * failed request stops the person where they are and is told. So does a guide that throws. Any other
 * answer shows the page.
 */
export type GuideResult =
  keyof typeof PageFlowValidationGuideType | boolean | undefined | Flow | Failure;

export type PageGuide = (input: GuideInput) => GuideResult | Promise<GuideResult>;

export interface PageOptions {
  pageType?: PageType;
  defaultPassProps?: FlowPassProps;
  /** The page after this one takes over the pass-props that this one received. */
  shouldPersistPassProps?: boolean;
  /** The page's modal closes when the flow goes on. */
  willSelfClose?: boolean;
}

type ScreenPropsOrEmpty<Name extends ScreenName> = Name extends keyof ScreenProps
  ? ScreenProps[Name]
  : object;

/** What a screen cannot do without and only its page can give it. Guides see to the two codes. */
type RequiredPassProps<Name extends ScreenName> = {
  [
    Key in Exclude<
      keyof ScreenPropsOrEmpty<Name>,
      'flowObject' | 'pnrCode' | 'legCode'
    > as undefined extends ScreenPropsOrEmpty<Name>[Key] ? never : Key
  ]: ScreenPropsOrEmpty<Name>[Key];
};

/** The options of one screen's page; without any where the screen needs nothing. */
export type PageOptionsArguments<Name extends ScreenName> =
  NoProps extends RequiredPassProps<Name>
    ? [options?: PageOptions]
    : [options: PageOptions & { defaultPassProps: RequiredPassProps<Name> }];

/** One step of a flow. */
export class Page<Name extends ScreenName = ScreenName> {
  readonly pageType: PageType;
  readonly defaultPassProps: FlowPassProps;
  readonly shouldPersistPassProps: boolean;
  readonly willSelfClose: boolean;
  private guide: PageGuide = () => true;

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

  /** Sets what decides whether the page is shown when the flow reaches it. */
  setValidationGuide(guide: PageGuide): this {
    this.guide = guide;
    return this;
  }

  /** Brings the flow from a screen to this page. `current` is the screen's own page, if it has one. */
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
    const isThere = () => !hasLeftScreen(screen.props.componentId);
    // The flow itself tells why it cannot go on, and whoever has left may work on another trip by now.
    const store = { dispatch: cancelUnless(suppressErrorOverlay(dispatch), isThere), getState };
    const stop = (reason: unknown) => this.stop(screen, flow, reason, current);
    try {
      const answer = await this.guide({ state: getState(), store, passProps: merged });
      if (!isThere()) return;
      if (isFailure(answer)) {
        await stop(answer);
      } else if (answer === PageFlowValidationGuideType.SKIP) {
        await flow.getNextPageFlowByPageFlow(this)?.next(screen, flow, passProps, current);
      } else if (answer === PageFlowValidationGuideType.POP_TO_ROOT) {
        await leaveFlow(screen);
      } else if (typeof answer === 'object') {
        await closeSelfClosingModal(screen, current);
        await answer.advance(screen, merged);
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
    // That the screen takes them has been checked when the page was made.
    const opened = { screen: this.path as ScreenName, passProps: passProps as never };
    // A flow that starts, or whose modal has just closed, has no stack of its own.
    const hasStack = current && !current.willSelfClose;
    const pageType = this.pageType === 'PAGE' && !hasStack ? PageType.MODAL : this.pageType;
    if (pageType === PageType.MODAL) {
      passProps.isModal = true;
      await NavigationService.showModal(opened);
    } else if (pageType === PageType.RESET_TO) {
      await NavigationService.resetTo(componentId, opened);
    } else {
      await NavigationService.push(componentId, opened);
    }
  }

  /** The flow cannot go on. The person stays where they are, unless that is a mere loading screen. */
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

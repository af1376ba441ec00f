import { NavigationService } from '#/config/NavigationService';
import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import type { NoProps, ScreenProps } from '#/config/ScreenProps';
import { keyMirror } from '#/models/base/keyMirror';
import { type Failure, isFailure, type RootState, type StoreAccess } from '#/store/asyncActions';
import { shownByScreen } from '#/store/shownByScreen';
import { whileWanted } from '#/store/whileWanted';

import { closeOnTheWay, hasGoneElsewhere } from './advances';
import type { Flow } from './Flow';
import type { FlowPassProps, StepProps } from './FlowPassProps';
import { flowStore } from './flowStore';
import { reportStop } from './reportStop';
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
export type GuideAnswer =
  keyof typeof PageFlowValidationGuideType | boolean | undefined | Flow | Failure;

export type PageGuide = (input: GuideInput) => GuideAnswer | Promise<GuideAnswer>;

export interface PageOptions {
  pageType?: PageType;
  defaultPassProps?: FlowPassProps;
  /** The page after this one takes over the pass-props that this one received. */
  shouldPersistPassProps?: boolean;
  /** The page's modal closes when the flow goes on. */
  willSelfClose?: boolean;
}

type HandedTo<Name extends ScreenName> = Name extends keyof ScreenProps
  ? ScreenProps[Name]
  : object;

/** What a screen cannot do without and only its page can give it. Guides see to the two codes. */
type Needs<Name extends ScreenName> = {
  [
    Key in Exclude<
      keyof HandedTo<Name>,
      'flowObject' | 'pnrCode' | 'legCode'
    > as undefined extends HandedTo<Name>[Key] ? never : Key
  ]: HandedTo<Name>[Key];
};

/** The options of one screen's page; without any where the screen needs nothing. */
export type OptionsOf<Name extends ScreenName> =
  NoProps extends Needs<Name>
    ? [options?: PageOptions]
    : [options: PageOptions & { defaultPassProps: Needs<Name> }];

/** One step of a flow. */
export class Page<Name extends ScreenName = ScreenName> {
  readonly pageType: PageType;
  readonly defaultPassProps: FlowPassProps;
  readonly shouldPersistPassProps: boolean;
  readonly willSelfClose: boolean;
  private guide: PageGuide = () => true;

  constructor(
    readonly path: Name,
    ...[options]: OptionsOf<Name>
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
      ...flow.getCarriedPassProps(screen, current),
      ...passProps,
      isModal: screen.props.isModal ?? false,
    };
    const { dispatch, getState } = await flowStore;
    const isThere = () => !hasGoneElsewhere(screen.props.componentId);
    // The flow itself tells why it cannot go on, and whoever has left may work on another trip by now.
    const store = { dispatch: whileWanted(shownByScreen(dispatch), isThere), getState };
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
        await closeIfDone(screen, current);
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
    await closeIfDone(screen, current);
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
    if (hasGoneElsewhere(screen.props.componentId)) return;
    if (current?.path === ScreenNames.LOADING_PAGE) await leaveFlow(screen);
    reportStop(await flowStore, `${flow.name} stopped before ${this.path}`, reason);
  }
}

const leaveFlow = ({ props: { componentId, isModal } }: CallingScreen): Promise<void> =>
  isModal ? NavigationService.dismissModal(componentId) : NavigationService.popToRoot(componentId);

const closeIfDone = async ({ props }: CallingScreen, current?: Page): Promise<void> => {
  if (!current?.willSelfClose) return;
  await closeOnTheWay(props.componentId, () => NavigationService.dismissModal(props.componentId));
};

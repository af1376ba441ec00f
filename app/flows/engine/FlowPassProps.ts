import type { PropsOf, ScreenProps } from '#/config/ScreenProps';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { Flow } from './Flow';

/**
 * What the steps of flows hand on to one another. A step that needs more says so beside its component:
 *
 *     declare module '#/flows/engine/FlowPassProps' {
 *       interface FlowPassProps {
 *         passengerIndex?: number;
 *       }
 *     }
 */
export interface FlowPassProps {
  /** The reservation and the leg that the flow works on. */
  pnrCode?: string;
  legCode?: string;
  /** The traveller has seen the offer of a better cabin already. */
  skipUpgrade?: boolean;
  /** A cart that is not saved yet, and the declarations that the country asks for. */
  cart?: CartPNR;
  attestationInfo?: object;
  /** The passenger whose turn it is, from 0. */
  passengerIndex?: number;
  /** The extra that is shown first. */
  selectedAncillaryType?: string;
  /** Who flies, as in "A1_C0_I0_PH0_PC0", and the leg that is being booked, from 0. */
  travelers?: string;
  legToSelect?: number;
}

/** What a step takes: the line of its page in `ScreenProps`. */
export interface StepProps extends FlowPassProps {
  flowObject: Flow;
  /** The screen stands in a modal that a flow has opened. */
  isModal?: boolean;
}

/** What a step takes that works on a leg of a reservation. */
export type LegStepProps = StepProps & { pnrCode: string; legCode: string };

/** What the component of a step receives; with it the step can call `next`. */
export type StepPropsOf<Name extends keyof ScreenProps> = PropsOf<Name> & { pageName: string };

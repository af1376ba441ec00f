import type { PropsOf, ScreenProps } from '#/config/ScreenProps';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { Flow } from './Flow';

/**
 * The props that the steps of flows pass on to each other. A step that needs more declares them
 * beside its component:
 *
 *     declare module '#/flows/engine/FlowPassProps' {
 *       interface FlowPassProps {
 *         passengerIndex?: number;
 *       }
 *     }
 */
export interface FlowPassProps {
  pnrCode?: string;
  legCode?: string;
  skipUpgrade?: boolean;
  /** A cart that is not saved yet, and the declarations that the country requires. */
  cart?: CartPNR;
  attestationInfo?: object;
  passengerIndex?: number;
  selectedAncillaryType?: string;
  /** Passenger counts, as in "A1_C0_I0_PH0_PC0", and the index of the leg that is being booked. */
  travelers?: string;
  legToSelect?: number;
}

/** The props of a step, for its line in `ScreenProps`. */
export interface StepProps extends FlowPassProps {
  flowObject: Flow;
  /** True if the screen is in a modal that a flow has opened. */
  isModal?: boolean;
}

export type LegStepProps = StepProps & { pnrCode: string; legCode: string };

/** The props of a step's component, which needs `pageName` to call `next`. */
export type StepPropsOf<Name extends keyof ScreenProps> = PropsOf<Name> & { pageName: string };

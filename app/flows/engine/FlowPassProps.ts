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
  cart?: CartPNR;
  attestationInfo?: object;
  passengerIndex?: number;
  selectedAncillaryType?: string;
  /** Passenger counts, as in "A1_C0_I0_PH0_PC0", and the index of the leg that is being booked. */
  travelers?: string;
  legToSelect?: number;
}

export interface StepProps extends FlowPassProps {
  flowObject: Flow;
  isModal?: boolean;
}

export type LegStepProps = StepProps & { pnrCode: string; legCode: string };

export type StepPropsOf<Name extends keyof ScreenProps> = PropsOf<Name> & { pageName: string };

/** The cabin at the front, which differs from aircraft to aircraft. */
export type FrontCabin = 'ALTIVA' | 'ALTIVA_LIGHT' | 'ALTIVA_ONE';

interface Flight {
  isAltivaOne?: boolean | null;
  isAltivaLight?: boolean | null;
}

export const getFrontCabin = ({ isAltivaOne, isAltivaLight }: Flight = {}): FrontCabin => {
  if (isAltivaOne) return 'ALTIVA_ONE';
  return isAltivaLight ? 'ALTIVA_LIGHT' : 'ALTIVA';
};

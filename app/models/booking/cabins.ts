export type CabinsOfSegments = readonly {
  isAltivaOne?: boolean | null;
  isAltivaLight?: boolean | null;
}[];

export const hasAllAltivaOneSegments = (segments: CabinsOfSegments): boolean =>
  segments.every(({ isAltivaOne }) => isAltivaOne);

export const hasMixedAltivaOneSegments = (segments: CabinsOfSegments): boolean =>
  !hasAllAltivaOneSegments(segments) && segments.some(({ isAltivaOne }) => isAltivaOne);

export const hasAllAltivaLightSegments = (segments: CabinsOfSegments): boolean =>
  segments.every(({ isAltivaLight }) => isAltivaLight);

export const hasMixedAltivaLightSegments = (segments: CabinsOfSegments): boolean =>
  !hasAllAltivaLightSegments(segments) && segments.some(({ isAltivaLight }) => isAltivaLight);

export const hasFareAltivaOne = (fares: readonly { fareType?: string | null }[]): boolean =>
  fares.some(({ fareType }) => fareType === 'FIRST_PO' || fareType === 'FIRST_PF');

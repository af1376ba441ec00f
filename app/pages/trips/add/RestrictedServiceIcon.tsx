import {
  IconArpl,
  IconAvih,
  IconBlnd,
  IconEsan,
  IconOver7,
  IconOxgn,
  IconPetc,
  IconSvan,
  IconTwov,
  IconUmnr,
  IconWchr,
} from '#/components/controls/svg-icons';

const icons: Readonly<Record<string, typeof IconTwov | undefined>> = {
  AVIH: IconAvih,
  BLND: IconBlnd,
  ESAN: IconEsan,
  SVAN: IconSvan,
  PETC: IconPetc,
  ARPL: IconArpl,
  OXGN: IconOxgn,
  STCR: IconOxgn,
  WCBD: IconWchr,
  WCBW: IconWchr,
  WCHR: IconWchr,
  WCHS: IconWchr,
  WCLB: IconWchr,
  UMNR: IconUmnr,
  OVER7: IconOver7,
};

export const RestrictedServiceIcon = ({ ssrCode }: { ssrCode: string }) => {
  const Picture = icons[ssrCode] ?? IconTwov;
  return <Picture />;
};

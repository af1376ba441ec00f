import { global } from '#/config/theme';

/** The shadow of cards that lie on a grey ground or a picture. The card keeps its own ground. */
export const softShadow = { boxShadow: global.deepShadow.boxShadow };

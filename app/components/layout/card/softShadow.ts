import { global } from '#/config/theme';

/**
 * Shadow for cards on a gray background or an image. `deepShadow` itself would make the card
 * transparent.
 */
export const softShadow = { boxShadow: global.deepShadow.boxShadow };

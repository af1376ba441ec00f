/*
 * Hands the image to sharing, whose result it returns unchanged.
 */
import { type SharedFile, sharing } from '#/platform/sharing';

export const savePhoto = (photo: SharedFile): Promise<boolean> => sharing.shareFile(photo);

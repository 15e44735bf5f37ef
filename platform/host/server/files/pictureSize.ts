import { readPictureSize } from 'editor-kit/pictures'

export type PictureSize = NonNullable<ReturnType<typeof readPictureSize>>

/** As the editor will show the picture. */
export const pictureSize: (picture: Buffer) => PictureSize | undefined = readPictureSize

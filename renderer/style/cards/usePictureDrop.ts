import { filePaths } from 'renderer/bridge'
import { takingFiles, useDropArea } from 'renderer/chat/attachments'

const pictureFile = /\.(?:svg|png|jpe?g|webp|gif)$/i

/** Takes pictures that are dropped anywhere on an element, in their order. */
export const usePictureDrop = (onPicture: (path: string) => void) =>
  useDropArea(
    takingFiles((files) => {
      for (const path of filePaths(files)) if (pictureFile.test(path)) onPicture(path)
    }),
  )

/*
 * Gives an element the handlers for dropped files and tells whether a drag is over it.
 */
import { type DragEvent, useState } from 'react'
import { filePaths } from 'renderer/bridge'
import { carriesFiles, leavesElement } from 'renderer/chat/attachments'

/**
 * Looks at the ending of the path alone, in upper or lower case.
 */
const pictureFile = /\.(?:svg|png|jpe?g|webp|gif)$/i

/** Takes pictures that are dropped anywhere on an element, in their order. */
export function useFileDrop(onFile: (path: string) => void) {
  const [isDragging, setDragging] = useState(false)
  const drops = {
    onDragOver: (event: DragEvent) => {
      if (!carriesFiles(event)) return
      // A browser allows a drop only where the drag over it was prevented.
      event.preventDefault()
      setDragging(true)
    },
    onDragLeave: (event: DragEvent) => {
      if (leavesElement(event)) setDragging(false)
    },
    onDrop: (event: DragEvent) => {
      setDragging(false)
      if (!carriesFiles(event)) return
      event.preventDefault()
      // Files of other kinds are passed over, and the pictures among them are still taken.
      for (const path of filePaths([...event.dataTransfer.files])) if (pictureFile.test(path)) onFile(path)
    },
  }
  return { isDragging, drops }
}

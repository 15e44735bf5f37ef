import { type DragEvent, useState } from 'react'
import { type AttachmentPick, filePaths, invoke } from 'renderer/bridge'

interface DropHandlers {
  readonly onDragOver?: (event: DragEvent) => void
  readonly onDrop?: (event: DragEvent) => void
}

const carriesFiles = ({ dataTransfer }: DragEvent): boolean => dataTransfer.types.includes('Files')

/** Handlers of an element that takes dropped files. Text goes where it is dropped, as in any field. */
export const takingFiles = (onFiles: (files: readonly File[]) => void, isLocked = false): DropHandlers => ({
  onDragOver: (event) => {
    if (!carriesFiles(event)) return
    event.preventDefault()
    if (isLocked) event.dataTransfer.dropEffect = 'none'
  },
  onDrop: (event) => {
    if (!carriesFiles(event)) return
    event.preventDefault()
    onFiles([...event.dataTransfer.files])
  },
})

/** The same handlers, and whether something that they take is held over their element. */
export function useDropArea({ onDragOver, onDrop }: DropHandlers) {
  const [isDragging, setDragging] = useState(false)
  const drops = {
    onDragOver(event: DragEvent) {
      onDragOver?.(event)
      setDragging(event.defaultPrevented)
    },
    onDragLeave({ currentTarget, relatedTarget }: DragEvent) {
      const isInside = relatedTarget instanceof Node && currentTarget.contains(relatedTarget)
      if (!isInside) setDragging(false)
    },
    onDrop(event: DragEvent) {
      setDragging(false)
      onDrop?.(event)
    },
  }
  return { isDragging, drops }
}

/** What was dropped, as files and folders that can be attached. Things without a path of their own are left out. */
export async function classifyDroppedFiles(files: readonly File[]): Promise<readonly AttachmentPick[]> {
  const paths = filePaths(files).filter(Boolean)
  return paths.length > 0 ? invoke('attachments', { operation: 'classify', paths }) : []
}

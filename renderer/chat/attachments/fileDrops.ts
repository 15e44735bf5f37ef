import type { DragEvent } from 'react'
import { type AttachmentPick, filePaths, invoke } from 'renderer/bridge'
import { messageOf } from 'renderer/rules'

export const carriesFiles = ({ dataTransfer }: DragEvent): boolean => dataTransfer.types.includes('Files')

/** The drag goes out of the element, not just onto something inside it. */
export const leavesElement = ({ currentTarget, relatedTarget }: DragEvent): boolean =>
  !(relatedTarget instanceof Node && currentTarget.contains(relatedTarget))

/** What was dropped, as files and folders that can be attached. Things without a path of their own are left out. */
export async function classifyDroppedFiles(files: Iterable<File>): Promise<readonly AttachmentPick[]> {
  const paths = filePaths([...files]).filter(Boolean)
  return paths.length > 0 ? invoke('attachments', { operation: 'classify', paths }) : []
}

/** Handlers of an element that takes dropped files. Text goes where it is dropped, as in any field. */
export function fileDropHandlers(
  onPicks: (picks: readonly AttachmentPick[]) => void,
  onError: (message: string) => void,
): { readonly onDragOver: (event: DragEvent) => void; readonly onDrop: (event: DragEvent) => void } {
  return {
    onDragOver: (event) => {
      if (carriesFiles(event)) event.preventDefault()
    },
    onDrop: (event) => {
      if (!carriesFiles(event)) return
      event.preventDefault()
      classifyDroppedFiles(event.dataTransfer.files).then(onPicks, (error) => onError(messageOf(error)))
    },
  }
}

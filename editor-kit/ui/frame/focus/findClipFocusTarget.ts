import type { BlockId } from 'editor-kit/module'

/** What takes the focus of a clip on the timeline. */
export const findClipFocusTarget = (root: ParentNode, id: BlockId): HTMLElement | null =>
  root.querySelector(`#clip-${id} [data-clip-focus-target]`)

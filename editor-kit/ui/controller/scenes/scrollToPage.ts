import type { BlockId } from 'editor-kit/module'
import type { EditorController } from 'editor-kit/ui/editor-context'

/** Brings a page into view as the editor's own command does, which hosts may have replaced. */
export function scrollToPage({ trelvo }: Pick<EditorController, 'trelvo'>, pageId: BlockId, animate?: boolean): void {
  trelvo?.actions
    .run('scroll.toPage', { pageId, ...(animate !== undefined && { animate }) })
    .catch((error) => console.error(error))
}

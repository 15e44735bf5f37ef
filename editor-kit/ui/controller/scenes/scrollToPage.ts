import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'

export interface ScrollingEditor {
  readonly trelvo?: { readonly actions: Pick<EditorObject['actions'], 'run'> }
}

/** Brings a page into view as the editor's own command does, which hosts may have replaced. */
export function scrollToPage({ trelvo }: ScrollingEditor, pageId: BlockId, animate?: boolean): void {
  trelvo?.actions
    .run('scroll.toPage', { pageId, ...(animate !== undefined && { animate }) })
    .catch((error) => console.error(error))
}

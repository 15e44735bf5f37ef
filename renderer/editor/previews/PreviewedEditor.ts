import type { EditorConfig } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** An editor as the previews see it. */
export interface PreviewedEditor {
  readonly engine: TrelvoEngine
  readonly trelvo: Pick<TrelvoEditorSDK, 'ui'>
  readonly config: Pick<EditorConfig, 'setup'>
  /** Its pages are being drawn for pictures. What happens meanwhile is nobody's edit. */
  readonly renderingThumbnail: boolean
  noteRendering(isDrawing: boolean): void
  /** In their order. */
  pages(): readonly BlockId[]
  readonly view: {
    /** Brings the page into sight. */
    fit(page: BlockId): Promise<void>
    /** Pixels beside the canvas that something else needs. */
    keepRightFree(width: number): void
  }
}

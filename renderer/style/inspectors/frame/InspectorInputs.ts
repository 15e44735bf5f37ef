import type { NotesSection, StyleDocument, StyleEdit } from 'renderer/bridge'
import type { StyleSelection } from '../../document'
import type { FontsService } from '../../panel/fontsService'
import type { ColorPreview, HighlightPreview, TextPreview } from '../../panel/previews/previewedDocument'

/** What every inspector gets from the style panel. */
export interface InspectorInputs {
  readonly kitId: string
  /** With the edits that are on their way, without what is only previewed. */
  readonly canvas: StyleDocument
  readonly scheme: string
  readonly busy: boolean
  /** Why the last edit failed. */
  readonly error: string | null
  readonly fonts?: FontsService
  readonly onSelect: (selection: StyleSelection | null) => void
  readonly onEdit: (edit: StyleEdit) => void
  readonly onOpenCard: (section: NotesSection) => void
  readonly onPreviewColor: (preview: ColorPreview | null) => void
  readonly onPreviewHighlight: (preview: HighlightPreview | null) => void
  readonly onPreviewText: (preview: TextPreview | null) => void
}

import { type BlockSubject, inspectorFamily } from 'editor-kit/ui/frame'
import { selectedWriting } from '../../writtenBlocks'
import { TypefaceButton, type TypefaceButtonProps, typefaceLibraryPanelId } from '../TypefaceButton'
import { TypefaceLibrary } from './TypefaceLibrary'

/** The typeface of the selected text, and all that it can be set in. */
export const TypefaceInspector = inspectorFamily<BlockSubject, TypefaceButtonProps>({
  findSubject: selectedWriting('zv.zelvan.text.typeface'),
  scope: 'text/character',
  Control: TypefaceButton,
  PanelContent: TypefaceLibrary,
  panel: { id: typefaceLibraryPanelId, 'data-cy': 'typeface-library-subinspector-panel' },
})

export const TypefaceSelect = TypefaceInspector.Control

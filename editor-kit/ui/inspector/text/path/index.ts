import { inspectorFamily } from 'editor-kit/ui/frame'
import { selectedText } from '../writtenBlocks'
import { TextPathControl, textPathPanelId } from './TextPathControl'
import { TextPathPanelContent } from './TextPathPanelContent'

/** The curve that a text runs along. */
export const TextPathInspector = inspectorFamily({
  findSubject: selectedText('zv.zelvan.text.path'),
  scope: 'text/character',
  Control: TextPathControl,
  PanelContent: TextPathPanelContent,
  panel: { id: textPathPanelId, 'data-cy': 'subinspector-panel' },
})

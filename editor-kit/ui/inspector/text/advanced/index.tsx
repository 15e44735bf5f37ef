import { type BlockSubject, inspectorFamily, usePanelOpen } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { selectedWriting } from '../writtenBlocks'
import { AdvancedTextControl, advancedTextPanelId } from './AdvancedTextControl'
import { AdvancedTextPanelContent } from './AdvancedTextPanelContent'
import { useFrameSizingNotices } from './frameSizing'

const family = inspectorFamily({
  findSubject: selectedWriting('zv.zelvan.text.advanced'),
  scope: 'text/character',
  Control: AdvancedTextControl,
  PanelContent: AdvancedTextPanelContent,
  panel: { id: advancedTextPanelId, 'data-cy': 'subinspector-panel' },
})

const FrameSizingNotices = observer(function FrameSizingNotices({ block }: BlockSubject) {
  const [isPanelOpen] = usePanelOpen(advancedTextPanelId)
  useFrameSizingNotices(block, isPanelOpen)
  return null
})

/** Case, spacing, lists, lines and the frame of a text. */
export const AdvancedTextInspector = {
  ...family,
  /** Also while it is closed, it tells of changes of the frame. */
  Panel: () => (
    <>
      <family.Panel />
      <family.SupportGuard>{({ block }) => <FrameSizingNotices block={block} />}</family.SupportGuard>
    </>
  ),
}

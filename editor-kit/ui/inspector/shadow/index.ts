import { inspectorFamily, selectedBlock } from 'editor-kit/ui/frame'
import { ShadowControl, shadowPanelId } from './ShadowControl'
import { ShadowPanelContent } from './ShadowPanelContent'

export const ShadowInspector = inspectorFamily({
  findSubject: selectedBlock('zv.zelvan.shadow', (api, block) => api.supportsDropShadow(block)),
  scope: 'appearance/shadow',
  Control: ShadowControl,
  PanelContent: ShadowPanelContent,
  panel: { id: shadowPanelId, 'data-cy': 'shadow-subinspector-panel' },
})

/*
 * Joins the control, the panel and the rule for which blocks have a shadow into one inspector. The
 * control opens the panel by the same `shadowPanelId` that registers it here.
 */
import { inspectorFamily } from 'editor-kit/ui/frame'
import { selectedWithShadow } from './ShadowColorInspector'
import { ShadowControl, shadowPanelId } from './ShadowControl'
import { ShadowPanelContent } from './ShadowPanelContent'

export { ShadowColorInspector } from './ShadowColorInspector'

export const ShadowInspector = inspectorFamily({
  findSubject: selectedWithShadow,
  scope: 'appearance/shadow',
  Control: ShadowControl,
  PanelContent: ShadowPanelContent,
  panel: { id: shadowPanelId, 'data-cy': 'shadow-subinspector-panel' },
})

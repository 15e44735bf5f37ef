/*
 * Toggles the inspector panel in its placeholder view, for a single selected block. The button
 * needs the role's permission, the feature, a block with placeholder settings and a count above
 * zero. Since the same panel serves other views, whether it counts as open depends on the panel
 * and on the view mode in the store together.
 */
import { Button, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { hasPlaceholderSettings } from 'editor-kit/ui/features'
import { countPlaceholderSettings, followsDesign, inspectorPanelId, useRolePermission } from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'

/** Opens what others may change of the selected block. */
export const PlaceholderButton = followsDesign(function PlaceholderButton({ engine }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const store = useUserInterfaceStore()
  const mayAuthor = useRolePermission('ui/placeholder')
  const { feature, ui } = trelvo
  const [block, ...others] = engine.block.findAllSelected()
  if (block === undefined || others.length > 0 || !engine.block.isValid(block)) return null
  if (!mayAuthor || !feature.isEnabled('zv.zelvan.placeholder') || !hasPlaceholderSettings(engine, block)) return null
  const counts = countPlaceholderSettings(block, trelvo)
  if (counts.total === 0) return null
  // An inspector open in another view counts as closed here, so a press switches the view instead
  // of closing the panel.
  const isOpen = ui.isPanelOpen(inspectorPanelId) && store.inspectorViewMode === 'placeholder'
  return (
    <Tooltip label={t('inspector.view.placeholder.tooltip', counts)}>
      <Button
        name="placeholder-inspector-bar"
        icon="@zelvan/PlaceholderConnected"
        variant={isOpen ? 'regular' : 'plain'}
        aria-label={t('inspector.view.placeholder')}
        isActive={counts.active > 0}
        activeStateStyle="pill"
        activeStateColor="textVariable"
        onClick={() => {
          if (isOpen) return ui.closePanel(inspectorPanelId)
          // Set before the panel opens, so that it finds the placeholder view already chosen.
          store.setInspectorViewMode('placeholder')
          ui.openPanel(inspectorPanelId)
        }}
      />
    </Tooltip>
  )
})

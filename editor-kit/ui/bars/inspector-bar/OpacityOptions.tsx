/*
 * Shows a bar button with the opacity of the first selected block, opening a popover for opacity
 * and blend mode. Either of the two is enough for the button to appear, provided its feature is on
 * and the block supports it.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { BarPopover, BlendModeSelect, followsDesign, OpacityRow } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { BarItemProps } from './BarItemProps'

/** How much of what lies below shows through the selected block. */
export const OpacityOptions = followsDesign<BarItemProps>(function OpacityOptions({
  engine: { block: api },
  deniedByScopeBehavior = 'disable',
}) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  if (block === undefined || !api.isValid(block)) return null
  // Also decides whether the button carries a value: an opacity of 0.256 reads 26%, while a block
  // with blend mode alone gets none.
  const hasOpacity = feature.isEnabled('zv.zelvan.opacity') && api.supportsOpacity(block)
  const hasBlendMode = feature.isEnabled('zv.zelvan.blendMode') && api.supportsBlendMode(block)
  // One allowed scope is enough to keep the button; it counts as denied when both are refused.
  const isDenied = !['layer/opacity', 'layer/blendMode'].some((scope) => api.isAllowedByScope(block, scope))
  if ((!hasOpacity && !hasBlendMode) || (isDenied && deniedByScopeBehavior === 'hide')) return null
  return (
    <BarPopover
      name="opacityOptions"
      icon="@zelvan/LayerOpacity"
      label={t('input.opacity')}
      tooltip={t('input.opacity.options')}
      value={hasOpacity ? `${Math.round(api.getOpacity(block) * 100)}%` : undefined}
    >
      {() => (
        <>
          <OpacityRow />
          <BlendModeSelect />
        </>
      )}
    </BarPopover>
  )
})

import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, Popover, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { BlendModeSelect, followsDesign, OpacityRow } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { BarItemProps } from './BarItemProps'
import styles from './InspectorBarItems.module.css'

interface Props extends BarItemProps {
  readonly engine: TrelvoEngine
}

/** How much of what lies below shows through the selected block. */
export const OpacityOptions = followsDesign(function OpacityOptions({
  engine: { block: api },
  deniedByScopeBehavior = 'disable',
}: Props) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  if (block === undefined || !api.isValid(block)) return null
  const hasOpacity = feature.isEnabled('zv.zelvan.opacity') && api.supportsOpacity(block)
  const hasBlendMode = feature.isEnabled('zv.zelvan.blendMode') && api.supportsBlendMode(block)
  const isDenied = !['layer/opacity', 'layer/blendMode'].some((scope) => api.isAllowedByScope(block, scope))
  if ((!hasOpacity && !hasBlendMode) || (isDenied && deniedByScopeBehavior === 'hide')) return null
  const percentage = hasOpacity ? `${Math.round(api.getOpacity(block) * 100)}%` : undefined
  const label = t('input.opacity')
  return (
    <Popover placement="bottom" disableFocusTrap>
      {(trigger) => (
        <Tooltip label={t('input.opacity.options')}>
          <Button
            {...trigger}
            name="opacityOptions"
            icon="@zelvan/LayerOpacity"
            variant="plain"
            aria-label={percentage && `${label}: ${percentage}`}
          >
            {percentage ?? label}
          </Button>
        </Tooltip>
      )}
      {() => (
        <div className={styles.rows}>
          <OpacityRow />
          <BlendModeSelect />
        </div>
      )}
    </Popover>
  )
})

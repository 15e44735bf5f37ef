/*
 * Puts the stroke's colour control and a popover with its other settings side by side for the
 * first selected block. The two are decided apart: colour has its own feature and steps back where
 * the stroke is coloured as the fill, while the popover needs an enabled stroke and at least one
 * setting to hold.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { BarPopover, followsDesign } from 'editor-kit/ui/frame'
import {
  AdvancedStrokeRow,
  isColoredAsFill,
  StrokeColorInspector,
  StrokeStyleSelect,
  StrokeWidthInput,
} from 'editor-kit/ui/inspector'
import { useTranslate } from 'editor-kit/ui/translations'
import type { BarItemProps } from './BarItemProps'

/** The outline of the selected block: its colour, and beside it how it is drawn. */
export const StrokeControls = followsDesign<BarItemProps>(function StrokeControls({
  engine: { block: api },
  deniedByScopeBehavior = 'disable',
}) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  if (block === undefined || !api.isValid(block)) return null
  if (!feature.isEnabled('zv.zelvan.stroke') || !api.supportsStroke(block)) return null
  const isDenied = !api.isAllowedByScope(block, 'stroke/change')
  // Past this line a denied block is one to show as disabled. The popover and its advanced row
  // follow `isDenied`, whereas the colour control is told to hide.
  if (isDenied && deniedByScopeBehavior === 'hide') return null

  const has = (part: string) => feature.isEnabled(`zv.zelvan.stroke.${part}`)
  // For a line, position and corner geometry don't count: with just the position feature on, it
  // gets no advanced row.
  const details = api.isLineOrigin(block) ? ['cap', 'dash'] : ['cap', 'dash', 'position', 'cornerGeometry']
  const hasDetails = details.some(has)
  // Without width, style or details the popover would open empty, so it is left out.
  const hasOptions = api.isStrokeEnabled(block) && (has('width') || has('style') || hasDetails)
  return (
    <>
      {has('color') && !isColoredAsFill(api, block, feature.isEnabled('zv.zelvan.fill')) && (
        <StrokeColorInspector.Control inBar deniedByScopeBehavior="hide" />
      )}
      {hasOptions && (
        <BarPopover
          name="stroke-properties"
          icon="@zelvan/StrokeWeight"
          label={t('property.advancedStrokeOptions.description')}
          iconOnly
          isDisabled={isDenied}
        >
          {() => (
            <>
              {has('width') && <StrokeWidthInput />}
              {has('style') && <StrokeStyleSelect />}
              {hasDetails && <AdvancedStrokeRow name="open-advanced-stroke" isDisabled={isDenied} onlyOpens />}
            </>
          )}
        </BarPopover>
      )}
    </>
  )
})

/*
 * Draws the rows for rotating, flipping and opening the transform panel, each shown only if a
 * feature it serves is enabled. They work on the first selected block, and denials read for that
 * block grey out what it doesn't allow. Rotation is edited by its own field, a flip is written
 * here at once, and position and size are left to the panel. Rows passed in as children stand
 * before the panel's button.
 */
import { Button, GenericLabel, SectionRow, SegmentedGroup, Separator, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'
import { RotationInput } from './RotationInput'
import { transformPanelId } from './TransformPanel'
import { transformDenials } from './transformDenials'

/**
 * `axis` completes the names of the engine methods, such as `getFlipHorizontal` and
 * `setFlipHorizontal`.
 */
const flips = [
  { name: 'flipX', label: 'property.flip.x', icon: '@zelvan/FlipHorizontal', axis: 'Horizontal' },
  { name: 'flipY', label: 'property.flip.y', icon: '@zelvan/FlipVertical', axis: 'Vertical' },
] as const

/** Turns and mirrors the first selected block, and leads to its position and size. Further rows stand between the two. */
export const Transform = followsDesign<{ readonly children?: ReactNode }>(function Transform({ engine, children }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { feature, ui } = useEditorSDK()
  const { block: api } = engine
  const [block] = api.findAllSelected()
  // Without a selection nothing is drawn, the rows passed in included. The hooks stand above, as
  // they have to run on each draw.
  if (block === undefined) return null
  const offers = (part: string) => feature.isEnabled(`zv.zelvan.transform.${part}`)
  const denied = transformDenials(engine, block)
  // The label they share is greyed only if neither control can be used: with rotation denied but
  // flipping offered and allowed, it stays active.
  const [rotates, mirrors] = [offers('rotation'), offers('flip')]
  // One of the two is enough for the panel to be worth opening.
  const isPanelUseless = denied.move && denied.resize
  return (
    <>
      {(rotates || mirrors) && (
        <SectionRow>
          <GenericLabel
            labelFor={rotates ? 'transform-rotation' : undefined}
            isDisabled={(!rotates || denied.rotate) && (!mirrors || denied.flip)}
          >
            {t('common.rotateAndFlip')}
          </GenericLabel>
          {rotates && <RotationInput block={block} isDisabled={denied.rotate} />}
          {mirrors && (
            <SegmentedGroup equalWidth>
              {flips.map(({ name, label, icon, axis }) => {
                const isFlipped = api[`getFlip${axis}`](block)
                return (
                  <Tooltip key={name} label={t(label)}>
                    <Button
                      name={name}
                      aria-label={t(label)}
                      icon={icon}
                      centered
                      isActive={isFlipped}
                      isDisabled={denied.flip}
                      onClick={() => {
                        // Turns round the state that this draw has read, so the button that shows
                        // a flip also takes it back.
                        api[`setFlip${axis}`](block, !isFlipped)
                        emit('action.property.update')
                      }}
                    />
                  </Tooltip>
                )
              })}
            </SegmentedGroup>
          )}
        </SectionRow>
      )}
      {children}
      {(offers('position') || offers('size')) && (
        <>
          <SectionRow>
            <Separator />
          </SectionRow>
          <SectionRow>
            <GenericLabel labelFor="transform-inspector" isDisabled={isPanelUseless}>
              {t('common.transform')}
            </GenericLabel>
            <Tooltip label={t('input.transform.description')}>
              <Button
                id="transform-inspector"
                name="transform-inspector"
                trailingIcon="@zelvan/ChevronRight"
                isDisabled={isPanelUseless}
                onClick={() => ui.openPanel(transformPanelId)}
              >
                {t('input.transform')}
              </Button>
            </Tooltip>
          </SectionRow>
        </>
      )}
    </>
  )
})

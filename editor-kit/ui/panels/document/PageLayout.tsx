/*
 * Shows how pages are arranged and lets a person change it: a row of layout buttons, then, for
 * stacked pages, the spacing and the space it is measured in. Both exported components depend on
 * the same list of offered layouts, so without one the spacing is hidden as well. A layout change
 * goes through the switch functions of `sceneLayout`, which carry positions and spacing over.
 * Spacing edits write straight to the properties of the stack block that was found during render.
 */
import { getUnitSuffix } from 'editor-kit/ui/design-rules'
import {
  Button,
  Field,
  GenericLabel,
  joinLabels,
  LabeledGroup,
  NumberField,
  reportUncaughtError,
  SectionRow,
  Tooltip,
} from 'editor-kit/ui/design-system'
import { type EditorObject, useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  ChoiceSelect,
  followsDesign,
  lengthField,
  PropertyToggleGap,
  useBlockEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import {
  clampStackSpacing,
  findSpacingStack,
  largestSpacing,
  type StackedLayout,
  switchToFreeLayout,
  switchToStack,
} from './sceneLayout'

/**
 * The literal types matter: `name` completes feature ids, translation keys and event names, while
 * `layout` is the engine's own value, compared with the present layout and handed to the switch.
 */
const layouts = [
  { name: 'horizontal', layout: 'HorizontalStack', icon: '@zelvan/LayoutHorizontal' },
  { name: 'vertical', layout: 'VerticalStack', icon: '@zelvan/LayoutVertical' },
  { name: 'free', layout: 'Free', icon: '@zelvan/LayoutFree' },
] as const

/**
 * The general feature outranks the single ones: while `zv.zelvan.scene.layout` is off the list is
 * empty, whatever the others say. With it and only `free` on, one button is left.
 */
const offeredLayouts = ({ feature }: Pick<EditorObject, 'feature'>) =>
  feature.isEnabled('zv.zelvan.scene.layout')
    ? layouts.filter(({ name }) => feature.isEnabled(`zv.zelvan.scene.layout.${name}`))
    : []

/** How pages lie beside each other. */
export const PageLayout = followsDesign(function PageLayout({ engine }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const offered = offeredLayouts(useEditorSDK())
  // The layout is asked for only when there is a scene. A layout without an entry above, such as
  // `DepthStack`, leaves all the buttons inactive.
  const present = engine.scene.get() === null ? 'Free' : engine.scene.getLayout()
  // This has to come after the hooks, which must run in the same order on each render even when
  // nothing is offered.
  if (offered.length === 0) return null

  // Being async, this also turns an error thrown by the synchronous free switch into a rejection,
  // so the button's `catch` covers both branches.
  const choose = async (layout: StackedLayout | 'Free') => {
    if (layout === 'Free') switchToFreeLayout(engine)
    else await switchToStack(engine, layout)
  }
  return (
    <SectionRow>
      <LabeledGroup label={t('property.layout')}>
        {offered.map(({ name, layout, icon }) => {
          const label = t(`property.layout.${name}`)
          return (
            <Tooltip key={name} label={label}>
              <Button
                name={`${name}Layout`}
                aria-label={label}
                icon={icon}
                centered
                isActive={layout === present}
                onClick={() => {
                  // The event goes out only once the switch has succeeded; a failed one is
                  // reported and emits nothing.
                  choose(layout)
                    .then(() => emit(`property.layout.${name}`))
                    .catch(reportUncaughtError)
                }}
              />
            </Tooltip>
          )
        })}
      </LabeledGroup>
      <PropertyToggleGap />
    </SectionRow>
  )
})

/**
 * The order here is the order of the choices in the select.
 */
const spaces = ['ScreenSpace', 'DesignUnits'] as const
const spaceTexts = {
  ScreenSpace: 'property.layout.spacingSpace.screenSpace',
  DesignUnits: 'property.layout.spacingSpace.designUnits',
} as const

/** The space between pages that lie in a row or column. */
export const StackSpacingInput = followsDesign(function StackSpacingInput({ engine }) {
  const trelvo = useEditorSDK()
  const stack = findSpacingStack(engine)
  const isOffered = offeredLayouts(trelvo).length > 0 && trelvo.feature.isEnabled('zv.zelvan.scene.layout.spacing')
  // There is no stack for free pages, for a `DepthStack` or for fewer than two pages. The result
  // is then `false` or `undefined`, which React draws as nothing.
  return isOffered && stack && <SpacingRows stack={stack} />
})

interface SpacingRowsProps {
  /**
   * The parent draws the rows only with a stack at hand, so they need no case for a missing one.
   */
  readonly stack: NonNullable<ReturnType<typeof findSpacingStack>>
}

const SpacingRows = followsDesign<SpacingRowsProps>(function SpacingRows({
  engine,
  stack: { id, spacing, inScreenspace },
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { block } = engine
  const label = t('property.layout.spacing')
  const limits = { min: 0, max: largestSpacing }
  // This edit covers the number alone; the choice of space further down writes its flag outside it
  // and emits the event itself.
  const edit = useBlockEdit(engine, id, 'action.property.update', () => ({
    'stack/spacing': block.getFloat(id, 'stack/spacing'),
  }))
  const space = inScreenspace ? 'ScreenSpace' : 'DesignUnits'
  return (
    <>
      <SectionRow>
        <Field name="stackSpacing" label={label}>
          <NumberField
            {...(inScreenspace
              ? { unit: getUnitSuffix('Pixel'), spec: { ...limits, step: 1 } }
              : lengthField(engine, limits))}
            name="stackSpacing"
            value={spacing}
            onWrite={(value) =>
              edit.write(() => {
                // Clamped once more at the write, so the block keeps to 0 to 10000 whatever the
                // field passes on: 20000 is stored as 10000.
                block.setFloat(id, 'stack/spacing', clampStackSpacing(value))
                // Returns what the block now holds rather than what was typed, so a clamped value
                // can reach the field.
                return block.getFloat(id, 'stack/spacing')
              })
            }
            onChangeEnd={edit.end}
          />
        </Field>
        <PropertyToggleGap />
      </SectionRow>
      <SectionRow>
        <GenericLabel>{t('property.layout.spacingSpace')}</GenericLabel>
        <ChoiceSelect
          name="StackSpacingSpaceSelect"
          tooltip={t('input.spacingSpace.tooltip')}
          aria-label={joinLabels(t(spaceTexts[space]), t('property.layout.spacingSpace.description'))}
          value={space}
          groups={[spaces.map((value) => ({ value, label: t(spaceTexts[value]) }))]}
          onChange={(next) => {
            // Only the flag changes and the number is not converted: 35 pixels of the screen
            // become 35 design units.
            block.setBool(id, 'stack/spacingInScreenspace', next === 'ScreenSpace')
            emit('action.property.update')
          }}
        />
        <PropertyToggleGap />
      </SectionRow>
    </>
  )
})

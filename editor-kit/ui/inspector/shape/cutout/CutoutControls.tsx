/*
 * Edits the cutout at the head of the selection: its type, its offset and its smoothing. Each
 * control finds the cutout itself through selectedCutout or onlyCutout, so the same inputs serve
 * in the section and in popovers. CutoutNumber does the reading and writing for both number fields
 * and converts between shown units and those of the design. Smoothing is shown in percent, with a
 * factor from the design unit and dpi, while offset is shown as a length.
 */
import { sceneOf } from 'editor-kit/engine'
import {
  Button,
  Field,
  joinLabels,
  type NumberFieldProps,
  Popover,
  SectionRow,
  StepperNumberField,
  Tooltip,
} from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  ChoiceSelect,
  type ControlProps,
  type FindSubject,
  followsDesign,
  InspectorSection,
  lengthField,
  selectionControl,
  useBlockEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'
import { smoothingPercentage } from './cutoutSmoothing'

/** Contours along which the printed product is cut or perforated. */
const selectedCutout: FindSubject<BlockSubject> = ({ engine: { block: api }, isEnabled }) => {
  // The first selected block decides; the others are not looked at, so a mixed selection can pass
  // too.
  const [block] = api.findAllSelected()
  const isCutout = block !== undefined && api.getType(block) === '//zv.zelvan.ozm/cutout'
  return isCutout && isEnabled('zv.zelvan.cutout') ? { block } : undefined
}

/**
 * Several selected blocks give nothing here, even if all of them are cutouts.
 */
const onlyCutout: FindSubject<BlockSubject> = (context) =>
  context.engine.block.findAllSelected().length === 1 ? selectedCutout(context) : undefined

export const CutoutType = selectionControl({
  findSubject: selectedCutout,
  Control: followsDesign<BlockSubject & ControlProps>(function CutoutType({
    engine: { block: api },
    block,
    inBar,
    isDisabled,
  }) {
    const t = useTranslate()
    const emit = useUIEventEmit()
    const value = api.getEnum(block, 'cutout/type')
    const label = t('input.cutoutType')
    // A value that is neither of the two finds no entry here, and the accessible name is then made
    // without one.
    const types = [
      { value: 'Solid', label: t('input.cutoutType.solid'), icon: '@zelvan/StrokeSolid' },
      { value: 'Dashed', label: t('input.cutoutType.dashed'), icon: '@zelvan/StrokeDotted' },
    ]
    return (
      <ChoiceSelect
        name="cutoutTypeMenu"
        aria-label={joinLabels(types.find((type) => type.value === value)?.label, label)}
        tooltip={label}
        variant={inBar ? 'plain' : 'regular'}
        isDisabled={isDisabled}
        value={value}
        groups={[types]}
        onChange={(type) => {
          // The step is emitted after the change it stands for.
          api.setEnum(block, 'cutout/type', type)
          emit('action.cutoutType.change')
        }}
      />
    )
  }),
})

interface CutoutNumberProps {
  readonly block: BlockSubject['block']
  /**
   * Also the end of the property's name: offset reads and writes cutout/offset.
   */
  readonly name: 'offset' | 'smoothing'
  readonly label: TranslationKey
  readonly event: string
  /** Shown units for each of the design's. */
  readonly factor?: number
  readonly field: Pick<NumberFieldProps, 'unit' | 'spec'>
}

/**
 * Shows the stored number times the factor and stores what is typed divided by it. With a factor
 * of 0.5, typed 50 is stored as 100 and reads as 50 again. The factor must not be 0.
 */
const CutoutNumber = followsDesign<CutoutNumberProps>(function CutoutNumber(props) {
  const { engine, block, name, event, factor = 1, field } = props
  const label = useTranslate()(props.label)
  const property = `cutout/${name}`
  const read = () => engine.block.getFloat(block, property) * factor
  const edit = useBlockEdit(engine, block, event, () => ({ [property]: read() }))
  const fieldName = `cutout${name === 'offset' ? 'Offset' : 'Smoothing'}Value`
  return (
    <Field name={fieldName} label={label}>
      <StepperNumberField
        {...field}
        name={fieldName}
        propertyLabel={label}
        value={read()}
        onWrite={(typed) =>
          edit.write(() => {
            // The number is read again after the write, so the result is what the design holds,
            // not what was typed.
            engine.block.setFloat(block, property, typed / factor)
            return read()
          })
        }
        onChangeEnd={edit.end}
      />
    </Field>
  )
})

/** How far outside of what it surrounds a cutout runs. */
const CutoutOffsetInput = selectionControl({
  findSubject: onlyCutout,
  Control: followsDesign<BlockSubject & ControlProps>(function CutoutOffsetInput({ engine, block }) {
    return (
      <CutoutNumber
        block={block}
        name="offset"
        label="input.cutoutOffset"
        event="action.cutoutOffset.change"
        field={lengthField(engine)}
      />
    )
  }),
})

/**
 * In a design in pixels one unit is 100 * 1 / 200 = 0.5 percent, so 100 percent is stored as 200.
 * Unit and dpi are read on each render, as the factor depends on both.
 */
const CutoutSmoothingInput = selectionControl({
  findSubject: selectedCutout,
  Control: followsDesign<BlockSubject & ControlProps>(function CutoutSmoothingInput({ engine, block }) {
    const { block: api, scene } = engine
    return (
      <CutoutNumber
        block={block}
        name="smoothing"
        label="input.cutoutSmoothing"
        event="action.cutoutSmoothing.change"
        factor={smoothingPercentage(scene.getDesignUnit(), api.getFloat(sceneOf(engine), 'scene/dpi'))}
        field={{ unit: '%', spec: { min: 0, max: 100, step: 1, precision: 0 } }}
      />
    )
  }),
})

/**
 * Builds a button that opens a popover with one input. Input looks for its subject itself, so
 * findSubject must be the same finder as the input's; with a wider one the button would show where
 * the input has no subject.
 */
const popover = (
  name: string,
  icon: string,
  label: TranslationKey,
  Input: typeof CutoutOffsetInput,
  findSubject: FindSubject<BlockSubject>,
) =>
  selectionControl({
    findSubject,
    // Takes no block, since the input finds the cutout on its own.
    Control: function CutoutPopover() {
      const text = useTranslate()(label)
      return (
        <Popover placement="bottom">
          {(trigger) => (
            <Tooltip label={text}>
              <Button {...trigger} name={name} icon={icon} variant="plain">
                {text}
              </Button>
            </Tooltip>
          )}
          {() => (
            <SectionRow>
              <Input />
            </SectionRow>
          )}
        </Popover>
      )
    },
  })

export const CutoutOffsetButton = popover(
  'cutoutOffsetButton',
  '@zelvan/ArrowsDirectionVertical',
  'input.cutoutOffset',
  CutoutOffsetInput,
  onlyCutout,
)

export const CutoutSmoothingButton = popover(
  'cutoutSmoothingButton',
  '@zelvan/CornerJoinRound',
  'input.cutoutSmoothing',
  CutoutSmoothingInput,
  selectedCutout,
)

/** The settings of a cutout, with what belongs to every element at their end. */
export const CutoutSection = selectionControl<BlockSubject, { readonly children?: ReactNode }>({
  findSubject: selectedCutout,
  // With several blocks selected and a cutout first, the section shows but its offset input has no
  // subject.
  Control: function CutoutSection({ children }) {
    const t = useTranslate()
    return (
      <InspectorSection title={t('component.cutout')}>
        <SectionRow>
          <Field name="inspectorCutoutType" label={t('input.cutoutType')}>
            <CutoutType />
          </Field>
        </SectionRow>
        <SectionRow>
          <CutoutOffsetInput />
        </SectionRow>
        <SectionRow>
          <CutoutSmoothingInput />
        </SectionRow>
        {children}
      </InspectorSection>
    )
  },
})

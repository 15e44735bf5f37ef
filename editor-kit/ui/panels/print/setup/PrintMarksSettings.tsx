/*
 * Edits the marks around the pages of a PDF, whose state is in `printMarks` of the page manager.
 * Each control writes just its own part with `setPrintMarks`, and the main switch lets
 * `switchPrintMarks` work out the change from what is offered. Lengths are shown in the unit of
 * the design by way of `printMarkValues`, and `length` turns each into the props of a `LengthRow`.
 */
import { capitalized } from 'basics/words'
import { printMarkValues } from 'editor-kit/ui/controller'
import {
  Checkbox,
  Field,
  type NumberSpec,
  SectionRow,
  Separator,
  StepperNumberField,
  Tooltip,
} from 'editor-kit/ui/design-system'
import { type PrintMarkSettings, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, PropertyToggleGap } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { marginSteps, SwitchedSection } from '../fields'
import { printFeatures, switchPrintMarks } from './printSetup'

/**
 * `kind` is looked up among the offered features to filter the rows, while `setting` is the key
 * that is read and written and also picks the texts.
 */
const kinds = [
  { kind: 'crop', name: 'printMarksCrop', setting: 'cropMarks' },
  { kind: 'registration', name: 'printMarksRegistration', setting: 'registrationMarks' },
] as const

/**
 * The marks that a PDF gets around its pages. They belong to the editor, not to the design: no step of the history brings them back.
 */
export const PrintMarksSettings = followsDesign(function PrintMarksSettings({ engine: { block, scene } }) {
  const t = useTranslate()
  const offered = printFeatures(useEditorSDK())
  const pages = useEngineFacade().getPageManager()
  const root = scene.get()
  // The hooks come before this return, as React needs them on each render. Below it, `read` relies
  // on a root to take the resolution from.
  if (root === null) return null
  const marks = pages.printMarks
  const unit = scene.getDesignUnit()
  // Goes to `pages.printMarks` anew instead of using `marks`, so that a call right after a write
  // doesn't answer from the state at render.
  const read = () => printMarkValues(pages.printMarks, { unit, dpi: block.getFloat(root, 'scene/dpi') })
  const values = read()
  const { unitLabel, step, maxFractionDigits: precision } = marginSteps(unit)
  // Builds a row's props from the key of its value, which picks the texts too. `spec` is spread
  // last and wins over the steps of the unit: the offset goes by 1 in millimetres and by 0.125 in
  // inches, while the weight goes by 0.05 in either.
  const length = (name: keyof typeof values, spec: NumberSpec) => ({
    name: `printMarks${capitalized(name)}`,
    label: t(`input.printMarks.${name}`),
    tooltip: t(`input.printMarks.${name}.tooltip`),
    unit: unitLabel,
    value: values[name],
    spec: { step, precision, ...spec },
    // The answer is converted like the shown value, so the field gets what was kept in the unit it
    // displays.
    onWrite: (value: number) => {
      pages.setPrintMarks({ [name]: value })
      return read()[name]
    },
  })
  return (
    <SwitchedSection
      title={t('input.printMarks')}
      checkboxName="includePrintMarks"
      checkboxLabel={t('input.printMarks.include')}
      isEnabled={marks.enabled}
      setEnabled={(enabled) => pages.setPrintMarks(switchPrintMarks(marks, offered, enabled))}
    >
      {kinds
        .filter(({ kind }) => offered[kind])
        .map(({ name, setting }) => (
          <SectionRow key={name}>
            <Tooltip label={t(`input.printMarks.${setting}.tooltip`)}>
              <span>
                <Checkbox
                  name={name}
                  label={t(`input.printMarks.${setting}`)}
                  checked={marks[setting]}
                  onChange={(isOn) => pages.setPrintMarks({ [setting]: isOn } satisfies Partial<PrintMarkSettings>)}
                />
              </span>
            </Tooltip>
          </SectionRow>
        ))}
      <SectionRow>
        <Separator />
      </SectionRow>
      <LengthRow {...length('offset', { min: 0 })} />
      <LengthRow
        {...length('length', { min: 0.05 })}
        {...(!(marks.cropMarks && offered.crop) && { tooltip: t('input.printMarks.length.cropMarksOff') })}
        isDisabled={!marks.cropMarks}
      />
      <LengthRow {...length('weight', { min: 0.05, step: 0.05, precision: 2 })} unit="pt" />
    </SwitchedSection>
  )
})

interface LengthRowProps {
  readonly name: string
  readonly label: string
  readonly tooltip: string
  readonly unit: string
  readonly value: number
  readonly spec: NumberSpec
  /**
   * A disabled row gives its tooltip as the reason as well, so the caller has to pass a text that
   * explains it.
   */
  readonly isDisabled?: boolean
  readonly onWrite: (value: number) => number
}

/**
 * `field` keeps the name, unit, value, spec and `onWrite`, which reach the stepper unchanged. No
 * end of a change is passed, as these writes aren't recorded.
 */
const LengthRow = ({ label, tooltip, isDisabled = false, ...field }: LengthRowProps) => (
  <SectionRow>
    <Field name={field.name} label={label} isDisabled={isDisabled}>
      <StepperNumberField
        {...field}
        propertyLabel={label}
        tooltip={tooltip}
        disabledReason={isDisabled ? tooltip : undefined}
        isDisabled={isDisabled}
      />
    </Field>
    <PropertyToggleGap />
  </SectionRow>
)

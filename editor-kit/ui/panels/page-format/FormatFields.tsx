/*
 * Draws the fields for the size, units and resolution of a page format. No format is held here:
 * the values come in as props, and each edit goes out through onChange for the caller to store.
 * The size fields report a whole format, the unit fields just the part that changed. The selects
 * and the preset fields each share one row component, which the smaller inputs fill with their own
 * labels, lists and limits.
 */
import { getUnitSuffix, pixelScales, resolutions } from 'editor-kit/ui/design-rules'
import {
  GenericLabel,
  joinLabels,
  NumberField,
  NumberPresetField,
  type NumberPresetFieldProps,
  SectionRow,
  Separator,
} from 'editor-kit/ui/design-system'
import { AspectLock, ChoiceSelect, PropertyToggleGap } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { largestLength, type PageFormat, withSide, withUnit } from './pageFormat'

interface FormatProps {
  readonly format: PageFormat
  readonly onChange: (format: PageFormat) => void
}

/**
 * The order is that of the rows, and the names serve as keys of the format and as parts of the
 * translation keys.
 */
const sides = ['width', 'height'] as const

interface DimensionsProps extends FormatProps {
  /**
   * This is what the person chose. While the pages are mixed it is kept but not applied: the lock
   * is shown open and disabled.
   */
  readonly areLinked: boolean
  readonly setLinked: (areLinked: boolean) => void
  /** The pages differ: there is no ratio to keep. */
  readonly isMixed: boolean
}

export function PageDimensionsInput({ format, onChange, areLinked, setLinked, isMixed }: DimensionsProps) {
  const t = useTranslate()
  return sides.map((side) => {
    const description = t(`common.${side}.inUnit`, { unit: format.unit })
    const id = `pages-${side}`
    return (
      <SectionRow key={side}>
        <GenericLabel labelFor={id}>{t(`common.${side}`)}</GenericLabel>
        <NumberField
          name={id}
          value={format[side]}
          placeholder={t('common.mixed')}
          unit={getUnitSuffix(format.unit)}
          spec={{ min: 0, max: largestLength }}
          commitMode="immediate"
          tooltip={description}
          inputProps={{ id, 'aria-label': description }}
          onWrite={(value) => {
            // With the sides linked, one edit can change both, so the whole format is passed on.
            const next = withSide(format, side, value, areLinked && !isMixed)
            onChange(next)
            // The field gets the side as the new format holds it, which may differ from what was
            // typed. The typed value stands in when the format has none.
            return next[side] ?? value
          }}
        />
        {side === 'width' ? (
          <AspectLock isLocked={areLinked && !isMixed} setIsLocked={setLinked} isDisabled={isMixed} />
        ) : (
          <PropertyToggleGap />
        )}
      </SectionRow>
    )
  })
}

/**
 * The keys are the values stored in the format, and their order is the order of the choices.
 */
export const designUnits = { Inch: 'common.inch', Millimeter: 'common.millimeter', Pixel: 'common.pixel' } as const
const fontSizeUnits = { Pixel: 'common.pixel', Point: 'common.point' } as const

interface UnitFieldsProps {
  readonly format: PageFormat
  /**
   * The caller has to merge this into its format, since a change of the resolution, for example,
   * carries nothing but dpi.
   */
  readonly onChange: (changed: Partial<PageFormat>) => void
  readonly hasFontSizeUnit: boolean
  readonly lowestDpi: number
  readonly onKeyboardCommit: (key: string) => void
}

/** The units of a format, and how many pixels come of them. */
export function UnitFields({ format, onChange, hasFontSizeUnit, lowestDpi, onKeyboardCommit }: UnitFieldsProps) {
  // The unit picks the last field: Pixel shows the pixel scale, the other units show dpi. The
  // value that isn't shown stays in the format.
  const { unit, fontSizeUnit, dpi, pixelScale } = format
  return (
    <>
      <SectionRow>
        <Separator />
      </SectionRow>
      <UnitSelect
        name="DesignUnitSelect"
        label="common.unit"
        tooltip="input.unit.tooltip"
        units={designUnits}
        value={unit}
        onChange={(next) => onChange(withUnit(format, next))}
      />
      {hasFontSizeUnit && (
        <UnitSelect
          name="FontSizeUnitSelect"
          label="common.fontSizeUnit"
          tooltip="input.fontSizeUnit.tooltip"
          units={fontSizeUnits}
          value={fontSizeUnit}
          onChange={(next) => onChange({ fontSizeUnit: next })}
        />
      )}
      {unit === 'Pixel' ? (
        <PixelScaleInput
          value={pixelScale}
          onChange={(next) => onChange({ pixelScale: next })}
          onKeyboardCommit={onKeyboardCommit}
        />
      ) : (
        <ResolutionInput
          value={dpi}
          lowest={lowestDpi}
          onChange={(next) => onChange({ dpi: next })}
          onKeyboardCommit={onKeyboardCommit}
        />
      )}
    </>
  )
}

/**
 * Unit ties the value and the callback to the keys of units, so a font size select can't report a
 * design unit.
 */
interface UnitSelectProps<Unit extends string> {
  readonly name: string
  readonly label: 'common.unit' | 'common.fontSizeUnit'
  readonly tooltip: TranslationKey
  readonly units: Readonly<Record<Unit, TranslationKey>>
  readonly value: Unit
  readonly onChange: (unit: Unit) => void
}

function UnitSelect<Unit extends string>(props: UnitSelectProps<Unit>) {
  const { name, label, tooltip, units, value, onChange } = props
  const t = useTranslate()
  // Object.keys gives plain strings, so the type of the keys has to be restored.
  const choices = (Object.keys(units) as Unit[]).map((unit) => ({
    value: unit,
    label: t(units[unit] as TranslationKey),
  }))
  return (
    <SectionRow>
      <GenericLabel>{t(label)}</GenericLabel>
      <ChoiceSelect
        name={name}
        tooltip={t(tooltip)}
        aria-label={joinLabels(choices.find((choice) => choice.value === value)?.label, t(`${label}.description`))}
        value={value}
        groups={[choices]}
        onChange={onChange}
      />
      <PropertyToggleGap />
    </SectionRow>
  )
}

/**
 * Whatever isn't named in PresetRow, such as spec and onWrite, goes on to the field unchanged.
 */
interface PresetRowProps extends Pick<NumberPresetFieldProps, 'name' | 'unit' | 'spec' | 'onKeyboardCommit'> {
  readonly id: string
  readonly label: string
  readonly presets: readonly number[]
  readonly value: number
  /**
   * Returns the number that was really taken, which can differ from the one given.
   */
  readonly onWrite: (value: number) => number
}

function PresetRow({ id, label, presets, value, unit, ...field }: PresetRowProps) {
  const t = useTranslate()
  // A preset of 2 with the unit x reads "2 x". A value that matches no preset leaves the list
  // without a selected option, but still stands in the field.
  const options = presets.map((preset) => ({ value: preset, label: `${preset} ${unit}` }))
  return (
    <SectionRow>
      <GenericLabel labelFor={id}>{label}</GenericLabel>
      <NumberPresetField
        {...field}
        value={value}
        unit={unit}
        options={options}
        selected={options.find((option) => option.value === value)}
        optionsLabel={t('input.presets', { which: label })}
        inputProps={{ id, 'aria-label': t('input.resolution.select', { which: label }) }}
      />
      <PropertyToggleGap />
    </SectionRow>
  )
}

interface NumberRowProps {
  readonly value: number
  readonly onChange: (value: number) => void
  readonly onKeyboardCommit: (key: string) => void
}

/**
 * The lowest value is used twice: in the spec for the field, and in onWrite for whatever arrives
 * there.
 */
function ResolutionInput({ lowest, onChange, ...field }: NumberRowProps & { readonly lowest: number }) {
  const t = useTranslate()
  return (
    <PresetRow
      {...field}
      id="pages-dpi"
      name="dpi"
      label={t('common.resolution')}
      unit="dpi"
      presets={resolutions}
      spec={{ min: lowest, step: 1 }}
      onWrite={(value) => {
        // One from the list isn't held to the limits yet.
        const dpi = Math.max(value, lowest)
        // With 100 as the lowest, a preset of 72 is reported as 100, and the same 100 is returned
        // so that field and format agree.
        onChange(dpi)
        return dpi
      }}
    />
  )
}

/**
 * The lower limit is fixed at 0.1 here, while that of the resolution comes from the caller.
 */
function PixelScaleInput({ onChange, ...field }: NumberRowProps) {
  const t = useTranslate()
  return (
    <PresetRow
      {...field}
      id="pages-pixel-scale"
      name="pixelscale"
      label={t('common.pixelScale')}
      unit="x"
      presets={pixelScales}
      spec={{ min: 0.1, step: 0.1 }}
      onWrite={(value) => {
        onChange(value)
        return value
      }}
    />
  )
}

/*
 * Draws the hue, opacity and tint sliders of a colour picker, each as a labelled row that works in
 * shares from 0 to 1. The exported parts choose a name, a value, a track and a write handler, and
 * ColorSlider turns these into a field. No state is kept: the owner passes in the colour or share
 * and hears of changes through onChange.
 */
import { checkerPatternImage, gradientCss, type HSVColor, hsvToRgb, rgbaToCss } from 'editor-kit/ui/design-rules'
import type { OwnerAnswer } from '../../field'
import { SectionRow } from '../../section'
import { LabeledSliderField, type SliderInputProps } from '../../slider-field'

interface ColorSliderProps {
  readonly label: string
  readonly toggleNumberInputAriaLabel?: string
  readonly isDisabled?: boolean
  /** A drag or a typed value has ended. */
  readonly onRelease?: () => void
  readonly className?: string
  readonly 'aria-label'?: string
}

interface TrackProps extends ColorSliderProps {
  readonly name: 'hue' | 'opacity' | 'tint'
  readonly value: number
  readonly onWrite: SliderInputProps['onWrite']
  /** The scale of colours along which the thumb moves. */
  readonly track: string
}

/**
 * Props not picked out here, such as value, onWrite and isDisabled, go on to the field unchanged.
 * Without an aria-label the accessible name carries the value to two decimals, so "Hue" at 0.504
 * becomes "Hue: 0.5".
 */
function ColorSlider({
  label,
  toggleNumberInputAriaLabel,
  onRelease,
  className,
  'aria-label': ariaLabel,
  track,
  ...field
}: TrackProps) {
  return (
    <SectionRow className={className}>
      <LabeledSliderField
        {...field}
        label={label}
        toggleLabel={toggleNumberInputAriaLabel}
        spec={{ min: 0, max: 1, step: 0.01 }}
        centered
        hideTrackBackground
        onChangeEnd={onRelease}
        style={{ background: track }}
        rangeProps={{
          'aria-label': ariaLabel ?? `${label}: ${Math.round(field.value * 100) / 100}`,
          'data-cy': `${field.name}Slider`,
        }}
      />
    </SectionRow>
  )
}

interface HueSliderProps extends ColorSliderProps {
  readonly hsvColor: HSVColor
  readonly onChange: (color: HSVColor) => void
}

/**
 * Red stands at both ends because hue is a circle. The stops lie a sixth apart to match the hue
 * share, so h 0.5 sits on #0ff.
 */
const rainbow = gradientCss('#f00 0%, #ff0 16.66%, #0f0 33.33%, #0ff 50%, #00f 66.66%, #f0f 83.33%, #f00 100%')

export const HueSlider = ({ hsvColor, onChange, ...slider }: HueSliderProps) => (
  <ColorSlider
    {...slider}
    name="hue"
    value={hsvColor.h}
    onWrite={(h) => {
      // s and v go back untouched, so a grey can be given another hue too.
      onChange({ ...hsvColor, h })
      return h
    }}
    track={rainbow}
  />
)
HueSlider.displayName = 'designsystem/HueSlider'

interface ShareSliderProps extends ColorSliderProps {
  /** Colours the track. */
  readonly hsvColor: HSVColor
  readonly value: number
  /** May answer what was stored. */
  readonly onChange: (value: number) => OwnerAnswer<number>
}

/**
 * Full alpha by default, so a track ends in the solid colour whatever opacity is chosen.
 */
const cssColor = (color: HSVColor, a = 1) => rgbaToCss({ ...hsvToRgb(color), a })

/**
 * The gradient lies over the checker pattern, which shows through towards the clear end. The
 * elevation colour comes last because CSS takes a background colour only in the final layer.
 */
export const OpacitySlider = ({ hsvColor, onChange, ...slider }: ShareSliderProps) => (
  <ColorSlider
    {...slider}
    name="opacity"
    onWrite={onChange}
    track={`${gradientCss(`rgba(255, 255, 255, 0) 0%, ${cssColor(hsvColor)} 100%`)}, ${checkerPatternImage} var(--ozm-elevation-3)`}
  />
)
OpacitySlider.displayName = 'designsystem/OpacitySlider'

export const TintSlider = ({ hsvColor, onChange, ...slider }: ShareSliderProps) => (
  <ColorSlider
    {...slider}
    name="tint"
    onWrite={onChange}
    track={gradientCss(`rgba(255, 255, 255, 1) 0%, ${cssColor(hsvColor)} 100%`)}
  />
)
TintSlider.displayName = 'designsystem/TintSlider'

/*
 * Draws a colour picker whose controls follow the kind of colour it is given. RGB colours get
 * channels and, if wanted, opacity; CMYK colours get channels and tint; a spot colour gets the
 * tint alone. useEditedColor supplies the colour as rgba and hsv along with two ways to change it:
 * the brightness area and the hue slider go through pick, while channels, opacity, tint and colour
 * space go through write. The end of a change is reported separately, through onRelease.
 */
import { classNames } from 'basics/react'
import { isCMYKColor, isRGBAColor, isSpotColor } from 'editor-kit/api'
import { findNearestNamedColor, getColorSpace, type HSVColor } from 'editor-kit/ui/design-rules'
import {
  CMYKControls,
  ColorSpaceSelect,
  DisabledOverlay,
  HueSlider,
  OpacitySlider,
  RGBControls,
  SaturationBrightnessSelector,
  SectionRow,
  TintSlider,
} from 'editor-kit/ui/design-system'
import { useStoreContext } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { EditorHeading } from '../editor-config'
import styles from './ColorSelection.module.css'
import { FillSection, type GradientSelection } from './FillSection'
import { type EditedColor, useEditedColor } from './useEditedColor'

export interface ColorSelectionProps extends GradientSelection, EditedColor {
  readonly name?: string
  /** Switched off, with what a press on the panel does then. */
  readonly isDisabled?: boolean
  readonly onContainerClick?: () => void
  /**
   * Unlike isDisabled, which goes to the overlay around the whole panel, this switches off the
   * single controls inside it.
   */
  readonly isPropertyEnabled?: boolean
  /** A drag or a typed value has ended: the place to close an undo step. */
  readonly onRelease?: () => void
  /**
   * The header needs a label as well: with an empty one, headingActionRight doesn't appear either.
   */
  readonly showHeader?: boolean
  readonly label?: string
  readonly headingActionRight?: ReactNode
  /** Beside the channels, such as an eye dropper. */
  readonly actionEnd?: ReactNode
  /** In a panel rather than in a popover. */
  readonly inline?: boolean
}

/**
 * One table serves both kinds of channels, as their letters don't overlap. Its keys are also the
 * type of what getChannelLabel accepts.
 */
const channelNames = {
  r: 'color.red',
  g: 'color.green',
  b: 'color.blue',
  c: 'color.cyan',
  m: 'color.magenta',
  y: 'color.yellow',
  k: 'color.black',
} as const

/** The editor's colour picker, for colours of every space. */
export const ColorSelection = observer(function ColorSelection(props: ColorSelectionProps) {
  const { name, color, includeAlpha, isPropertyEnabled = true, onRelease } = props
  const { isDisabled = false, onContainerClick, showHeader = true, label = '', headingActionRight } = props
  const t = useTranslate()
  const { rgba, hsv, write, pick } = useEditedColor(props)

  // Spread into the controls below, so that they are switched off together and report the end of a
  // change in the same way.
  const control = { isDisabled: !isPropertyEnabled, onRelease }
  const slider = { ...control, hsvColor: hsv, toggleNumberInputAriaLabel: t('input.sliderInput.toggleNumberInput') }
  // Shared by the RGB and the CMYK controls. A spot colour shows neither, and therefore no choice
  // of colour space.
  const channels = {
    ...control,
    getChannelLabel: (channel: keyof typeof channelNames) => t(channelNames[channel]),
    actionEnd: props.actionEnd,
    startSlot: <SpaceSelect {...props} setColor={(next) => void write(next)} />,
  }
  return (
    <DisabledOverlay
      isDisabled={isDisabled}
      onClick={onContainerClick}
      label={t('input.propertyToggle.enable', { property: label })}
      data-cy="disable-overlay"
    >
      <div className={classNames(styles.block, props.inline && styles.noPopover)} data-cy={name}>
        {showHeader && label && (
          <div className={styles.header}>
            <EditorHeading level={3} className={styles.heading}>
              {label}
            </EditorHeading>
            {headingActionRight}
          </div>
        )}
        {!isSpotColor(color) && (
          <>
            {props.showGradientControls && <FillSection {...props} {...control} />}
            <SectionRow>
              <SaturationBrightnessSelector
                {...control}
                value={hsv}
                onChange={pick}
                aria-label={t('component.colorPicker.hsl.description', {
                  component: t('component.colorPicker.hueGradient'),
                  color: findNearestNamedColor(rgba).name,
                  ...describeHsl(hsv),
                })}
              />
            </SectionRow>
            <HueSlider {...slider} label={t('common.hue')} onChange={pick} />
          </>
        )}
        {isRGBAColor(color) && includeAlpha && (
          <OpacitySlider
            {...slider}
            label={t('common.opacity')}
            value={color.a}
            onChange={(a) => {
              // The current hsv goes along because opacity changes neither hue nor saturation, and
              // the channels of a grey couldn't tell its hue. The slider gets back the opacity
              // that was really stored, or its own value if the result is not an RGB colour.
              const stored = write({ ...color, a }, hsv)
              return isRGBAColor(stored) ? stored.a : a
            }}
          />
        )}
        {!isRGBAColor(color) && (
          <TintSlider
            {...slider}
            label={t('common.tint')}
            value={color.tint}
            onChange={(tint) => {
              // The same in reverse: a result in RGB has no tint, so the slider gets back the one
              // it asked for.
              const stored = write({ ...color, tint }, hsv)
              return isRGBAColor(stored) ? tint : stored.tint
            }}
          />
        )}
        {isRGBAColor(color) && (
          <RGBControls
            {...channels}
            color={color}
            onColorChange={(next) => void write(next)}
            hexInputAriaLabel={(spelled) => `${t('component.colorPicker.colorItem.hexInput')}: ${spelled}`}
          />
        )}
        {isCMYKColor(color) && <CMYKControls {...channels} color={color} onColorChange={(next) => void write(next)} />}
      </div>
    </DisabledOverlay>
  )
})

/** Only where colours can be carried over, and the editor takes those of every space. */
const SpaceSelect = observer(function SpaceSelect({
  color,
  setColor,
  convertColorSpace,
  isPropertyEnabled = true,
  onRelease,
}: ColorSelectionProps) {
  const t = useTranslate()
  // Without a configuration store, the picker behaves as if every space were allowed.
  const mode = useStoreContext().configurationStore?.colorPickerColorMode ?? 'Any'
  if (!convertColorSpace || mode !== 'Any') return null
  return (
    <ColorSpaceSelect
      value={getColorSpace(color)}
      onChange={(space) => {
        // Choosing a space is a complete change with no drag to end it, so the release follows at
        // once. It must come after the colour is set, or an undo step closed by it would miss the
        // change.
        setColor(convertColorSpace(color, space as 'sRGB' | 'CMYK'))
        onRelease?.()
      }}
      label={t('input.colorMode')}
      tooltip={t('input.colorMode.description')}
      options={[
        { value: 'sRGB', label: t('common.srgb') },
        { value: 'CMYK', label: t('common.cmyk') },
      ]}
      isDisabled={!isPropertyEnabled}
    />
  )
})

/**
 * Converts to HSL for the spoken description, with hue in degrees and the rest in percent. For h
 * 0.5, s 0.5 and v 0.8, lightness is 0.8 * 0.75 = 0.6, the room is 0.4 and saturation 100 * 0.2 /
 * 0.4, which gives 180.00, 50.00 and 60.00.
 */
function describeHsl({ h, s, v }: HSVColor) {
  const lightness = v * (1 - s / 2)
  // Zero for black and for white, where the saturation would be 0 / 0 and be read out as NaN; it
  // is given as 0 instead.
  const room = Math.min(lightness, 1 - lightness)
  return {
    hue: (h * 360).toFixed(2),
    saturation: (room === 0 ? 0 : (100 * (v - lightness)) / room).toFixed(2),
    lightness: (lightness * 100).toFixed(2),
  }
}

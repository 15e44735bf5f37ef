/*
 * Assembles the parts of the colour picker into a working one and shows it next to states of
 * single parts. `Picker` holds the colour in its own space and, beside it, an HSV position for the
 * area and the hue slider; picking there rewrites the colour, and channel edits rewrite the
 * position. Conversions use the engine's editor, so the editor context has to be around it. Moves
 * to another colour space are also noted in a history, listed below the controls.
 */
import { type Color, isCMYKColor, isRGBAColor, isSpotColor } from 'editor-kit/api'
import {
  cmykColorToLabelString,
  getColorSpace,
  hsvToRgb,
  parseHexColor,
  rgbaToCss,
  rgbaToHex,
  rgbToHsv,
  toSRGBColors,
} from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type ReactNode, useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { SectionRow } from '../section'
import {
  CMYKControls,
  ColorBox,
  ColorModeMismatchNotice,
  ColorModeSelect,
  ColorSpaceSelect,
  EyeDropperButton,
  HueSlider,
  OpacitySlider,
  RGBControls,
  SaturationBrightnessSelector,
  TintSlider,
} from '.'

const Panel = ({ children }: { children: ReactNode }) => (
  <div style={{ width: 'calc(66 * var(--ozm-scale-base))' }}>{children}</div>
)

const letters = { r: 'Red', g: 'Green', b: 'Blue', c: 'Cyan', m: 'Magenta', y: 'Yellow', k: 'Black' }
const getChannelLabel = (channel: keyof typeof letters) => letters[channel]
const toggle = { toggleNumberInputAriaLabel: 'Display direct value input' }
const spaces = [
  { value: 'sRGB', label: 'RGB' },
  { value: 'CMYK', label: 'CMYK' },
] as const

/** All that a colour is, in words. */
function tell(color: Color): string {
  // Shares of 1 become whole per cents: an opacity of 0.8 reads '80 %'.
  const percent = (share: number) => `${Math.round(share * 100)} %`
  if (isRGBAColor(color)) return `${rgbaToHex(color).toUpperCase()}, opacity ${percent(color.a)}`
  return `${isCMYKColor(color) ? cmykColorToLabelString(color) : color.name}, tint ${percent(color.tint)}`
}

/** The parts as a picker puts them together. A colour can be carried through all spaces; below stands what came of it. */
function Picker({ start, isDisabled = false }: { start: Color; isDisabled?: boolean }) {
  const { editor } = useEditorSDK().engine
  const [color, setColor] = useState(start)
  const rgba = toSRGBColors(color, editor)
  // Kept as state of its own instead of being derived at each render, since black and greys have
  // no hue in RGB and the hue slider would lose its place.
  const [hsv, setHsv] = useState(() => rgbToHsv(rgba))
  const [history, setHistory] = useState([tell(start)])

  // For edits that give a finished colour, such as the channel fields and the eyedropper. The HSV
  // position follows, worked out with the former one at hand.
  const write = (next: Color) => {
    setColor(next)
    setHsv(rgbToHsv(toSRGBColors(next, editor), hsv))
  }
  // For the area and the hue slider, where HSV leads. It is stored exactly as picked, not read
  // back from the result, so a hue survives while the shade is black. The alpha is carried over,
  // and a CMYK colour is converted back so that it stays CMYK.
  const pick = (next: typeof hsv) => {
    const picked = { ...hsvToRgb(next), a: rgba.a }
    setHsv(next)
    setColor(isCMYKColor(color) ? editor.convertColorToColorSpace(picked, 'CMYK') : picked)
  }
  // Only changes of the colour space come through here, so dragging a slider adds no entry to the
  // history.
  const carry = (next: Color) => {
    write(next)
    setHistory([...history, tell(next)])
  }
  // The name has to be registered first, because `carry` at once converts the new spot colour to
  // sRGB with the same editor.
  const name = () => {
    editor.setSpotColorRGB('Meadow', rgba.r, rgba.g, rgba.b)
    carry({ name: 'Meadow', tint: isCMYKColor(color) ? color.tint : 1, externalReference: 'House inks' })
  }

  const common = { isDisabled, ...toggle, hsvColor: hsv }
  const space = getColorSpace(color)
  // One element serves both places: the RGB and the CMYK controls are never rendered together, and
  // a spot colour shows neither.
  const slot = (
    <ColorSpaceSelect
      value={space}
      onChange={(chosen) => carry(editor.convertColorToColorSpace(color, chosen))}
      label="Mode"
      options={spaces}
      isDisabled={isDisabled}
    />
  )
  // A spot colour gets the named box and a tint, RGB the area, hue and opacity, CMYK the area, hue
  // and tint. Opacity and tint set the colour alone, so the area and the hue slider stay where
  // they are.
  return (
    <Panel>
      {isSpotColor(color) ? (
        <SectionRow>
          <ColorBox
            colorName={color.name}
            colorReference={color.externalReference}
            colorSpaceLabel="Spot Color"
            previewColor={rgbaToCss(rgba)}
            buttonLabel="Back to RGB"
            onClick={() => carry(rgba)}
          />
        </SectionRow>
      ) : (
        <>
          <SectionRow>
            <SaturationBrightnessSelector value={hsv} onChange={pick} isDisabled={isDisabled} aria-label="Shade" />
          </SectionRow>
          <HueSlider {...common} label="Hue" onChange={pick} />
        </>
      )}
      {isRGBAColor(color) ? (
        <OpacitySlider {...common} label="Opacity" value={color.a} onChange={(a) => setColor({ ...color, a })} />
      ) : (
        <TintSlider {...common} label="Tint" value={color.tint} onChange={(tint) => setColor({ ...color, tint })} />
      )}
      {isRGBAColor(color) && (
        <RGBControls
          color={color}
          onColorChange={write}
          getChannelLabel={getChannelLabel}
          isDisabled={isDisabled}
          hexInputAriaLabel={(spelled) => `Hex: ${spelled}`}
          startSlot={slot}
          actionEnd={
            <EyeDropperButton
              tooltip="Pick a colour"
              isDisabled={isDisabled}
              onPick={(hex) => write(parseHexColor(hex))}
            />
          }
        />
      )}
      {isCMYKColor(color) && (
        <CMYKControls
          color={color}
          onColorChange={write}
          getChannelLabel={getChannelLabel}
          isDisabled={isDisabled}
          startSlot={slot}
        />
      )}
      {isCMYKColor(color) && <Button onClick={name}>Make it a spot color</Button>}
      {history.length > 1 && (
        <ol aria-label="What became of the colour" style={{ fontSize: 11, margin: 0, paddingInlineStart: 20 }}>
          {history.map((entry, step) => (
            <li key={`${step} ${entry}`}>{entry}</li>
          ))}
        </ol>
      )}
    </Panel>
  )
}

const modeLabels = {
  solid: 'Solid',
  solidDescription: 'Use a solid fill color',
  linear: 'Linear Gradient',
  linearDescription: 'Use a linear gradient fill',
  radial: 'Radial Gradient',
  radialDescription: 'Use a radial gradient fill',
  conical: 'Angular Gradient',
  conicalDescription: 'Use an angular gradient fill',
}

function Modes({ isDisabled }: { isDisabled?: boolean }) {
  const [mode, setMode] = useState<'Solid' | 'Linear' | 'Radial' | 'Conical'>('Linear')
  return (
    <Panel>
      <ColorModeSelect mode={mode} setMode={setMode} labels={modeLabels} isDisabled={isDisabled} />
    </Panel>
  )
}

/**
 * Channels are shares of 1: 0.88 is about 224 of 255, and 0.35 about 89. The alpha starts the
 * opacity slider at 0.8.
 */
const green = { r: 0, g: 0.88, b: 0.35, a: 0.8 }

/**
 * The pickers and the modes keep state; the spot colour boxes and the mismatch notice are fixed,
 * and their buttons change nothing.
 */
export default {
  part: 'ColorPicker',
  states: {
    'RGB, to carry through all spaces': <Picker start={green} />,
    'CMYK, a deep black': <Picker start={{ c: 0.6, m: 0.4, y: 0.4, k: 1, tint: 1 }} />,
    'spot colour': (
      <Panel>
        <ColorBox
          colorName="signal orange"
          colorReference="House inks"
          colorSpaceLabel="Spot Color"
          previewColor="#f26b21"
          buttonLabel="Change"
        />
      </Panel>
    ),
    'spot colour, disabled': (
      <Panel>
        <ColorBox colorName="Varnish" previewColor="rgba(255, 255, 255, 0.3)" buttonLabel="Change" isDisabled />
      </Panel>
    ),
    disabled: <Picker start={green} isDisabled />,
    'another colour mode': (
      <Panel>
        <ColorModeMismatchNotice
          description="This element uses RGB colors, but the editor is set to CMYK. Convert it to CMYK to enable editing."
          convertButtonLabel="Convert to CMYK"
          onConvert={() => {}}
        />
      </Panel>
    ),
    modes: <Modes />,
    'modes, disabled': <Modes isDisabled />,
  },
} satisfies Specimens

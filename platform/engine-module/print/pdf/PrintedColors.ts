import type { PDFRef } from 'pdf-lib'
import type { Blocks } from '../../document'
import { type Gradient, inkOf } from '../../drawing'
import { formsOf, rgbToCmyk } from '../../properties'
import { colorSpaces } from '../../schema'
import type { PrintedPage } from './PrintedPage'
import { numbers } from './pathOperators'
import { spotInk } from './SpotInk'

/**
 * This engine knows no press: where it is asked for printing inks, it mixes the colours of the screen by a plain formula. They go
 * by this name, so that programs that know a press can mix them anew. Amounts of ink that somebody has named are left alone.
 */
const screenColors = 'TRV_ScreenColors'

/** Writes the colours of a page, for screens or in printing inks. */
export class PrintedColors {
  /** In which colours are mixed with each other. */
  readonly space: 'DeviceRGB' | 'DeviceCMYK'

  constructor(
    private readonly page: PrintedPage,
    private readonly blocks: Blocks,
    private readonly isCmyk: boolean,
  ) {
    this.space = isCmyk ? 'DeviceCMYK' : 'DeviceRGB'
  }

  /** Sets the colour that is drawn with next. */
  set(color: Float32Array, isStroke = false): string {
    const operator = (name: string) => (isStroke ? name.toUpperCase() : name)
    const parts = numbers(...this.partsOf(color))
    if (!this.isCmyk) return `${parts} ${operator('rg')}`
    const ink = inkOf(color)
    if (ink?.colorSpace === colorSpaces.CMYK) return `${parts} ${operator('k')}`
    if (ink) {
      const space = this.page.inkNamed(spotInk(this.blocks, ink.spotColorName))
      return `/${space} ${operator('cs')} ${numbers(ink.tint)} ${operator('scn')}`
    }
    this.page.define('ColorSpace', screenColors, 'DeviceCMYK')
    return `/${screenColors} ${operator('cs')} ${parts} ${operator('sc')}`
  }

  /** The colours of a gradient along its way. */
  shading(gradient: Gradient): PDFRef {
    const { colors } = gradient
    if (!this.isCmyk || !colors.some(inkOf)) {
      // What is mixed on the screen takes another way through the inks, which few steps follow closely enough.
      const [steps, mark] = this.isCmyk ? [stepsInInks, { [screenColors]: true }] : [1, {}]
      return this.page.file.add({ ...wayOf(gradient, this.space, (color) => this.partsOf(color), steps), ...mark })
    }
    const names = new Set(colors.flatMap((color) => inkOf(color)?.spotColorName || []))
    const spots = [...names].map((name) => spotInk(this.blocks, name))
    const space = spots.length > 0 ? this.page.file.spaceWith(spots) : this.space
    const parts = (color: Float32Array) => {
      const ink = inkOf(color)
      const own = spots.map(({ name }) => (name === ink?.spotColorName ? ink.tint : 0))
      return [...(ink?.spotColorName ? [0, 0, 0, 0] : this.partsOf(color)), ...own]
    }
    return this.page.file.add(wayOf(gradient, space, parts))
  }

  /** How opaque a gradient is along its way, as a shade of gray. */
  opacity(gradient: Gradient): PDFRef {
    return this.page.file.add(wayOf(gradient, 'DeviceGray', ([, , , alpha = 1]) => [alpha]))
  }

  private partsOf(color: Float32Array): readonly number[] {
    const [r = 0, g = 0, b = 0] = color
    if (!this.isCmyk) return [r, g, b]
    const ink = inkOf(color)
    if (ink?.colorSpace === colorSpaces.CMYK) {
      const { x, y, z, w } = ink.components
      return [x, y, z, w]
    }
    if (ink) return formsOf(this.blocks, ink.spotColorName).cmyk.map((part) => part * ink.tint)
    const { c, m, y, k } = rgbToCmyk([r, g, b])
    return [c, m, y, k]
  }
}

const stepsInInks = 8

type Parts = (color: Float32Array) => readonly number[]

function wayOf({ colors, from, places, radius, to }: Gradient, space: string | PDFRef, parts: Parts, steps = 1) {
  const stops = rampOf(colors, places, steps).map(({ color, place }) => ({ place, parts: parts(color) }))
  return {
    ShadingType: radius === undefined ? 2 : 3,
    ColorSpace: space,
    Coords: radius === undefined ? [from.x, from.y, to.x, to.y] : [from.x, from.y, 0, to.x, to.y, radius],
    Function: rampFunction(stops),
    Extend: [true, true],
  }
}

interface RampStop {
  readonly place: number
  readonly color: Float32Array
}

/** With both ends, and with `steps` from each colour to the next. */
function rampOf(colors: readonly Float32Array[], places: readonly number[], steps: number): readonly RampStop[] {
  const stops = colors.map((color, index) => ({ color, place: Math.min(1, Math.max(0, places[index]!)) }))
  const between = stops.flatMap(({ color, place }, index) => {
    const before = stops[index - 1]
    if (!before || steps === 1) return [{ color, place }]
    return Array.from({ length: steps }, (_, step) => {
      const part = (step + 1) / steps
      const mixed = color.map((end, channel) => before.color[channel]! + (end - before.color[channel]!) * part)
      return { color: part === 1 ? color : mixed, place: before.place + (place - before.place) * part }
    })
  })
  return [{ ...between[0]!, place: 0 }, ...between, { ...between.at(-1)!, place: 1 }]
}

/** Stretches of an even change, one after the other. */
function rampFunction(stops: readonly { readonly place: number; readonly parts: readonly number[] }[]) {
  const stretches = stops.slice(1).flatMap((end, index) => {
    const start = stops[index]!
    const change = { FunctionType: 2, Domain: [0, 1], C0: start.parts, C1: end.parts, N: 1 }
    return end.place > start.place ? [{ change, end: end.place }] : []
  })
  if (stretches.length === 1) return stretches[0]!.change
  return {
    FunctionType: 3,
    Domain: [0, 1],
    Functions: stretches.map(({ change }) => change),
    Bounds: stretches.slice(0, -1).map(({ end }) => end),
    Encode: stretches.flatMap(() => [0, 1]),
  }
}

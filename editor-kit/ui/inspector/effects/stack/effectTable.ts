/*
 * Holds the effects by group and the blurs, each with the slider numbers of its properties. Two
 * lookups are built from these tables when the module loads: from an effect's name to its group,
 * and from a property's full path to its row. effectGroupOf reads the first, and groupIntoSlots
 * passes over an effect that it finds no group for. sliderSpec reads the second for a single
 * slider. One entry in the table therefore serves both.
 */
import type { NumberSpec } from 'editor-kit/ui/design-system'

/** Limits, step and start value of what can be dragged. */
type Row = readonly [min: number, max: number, step: number, start: number]

const tone: Row = [-1, 1, 0.01, 0]
const share = (start: number): Row => [0, 1, 0.01, start]

/**
 * By the look's name, then by property, with names spelled as in the engine's types and paths.
 */
type Looks = Readonly<Record<string, Readonly<Record<string, Row>>>>

/**
 * An effect belongs to one group by its name alone, whatever its place in the stack.
 */
export type EffectGroup = 'filters' | 'adjustments' | 'effects'

/** Every effect that inspectors show, with its properties. */
const effects: Readonly<Record<EffectGroup, Looks>> = {
  effects: {
    pixelize: {
      horizontalPixelSize: [5, 50, 1, 20],
      verticalPixelSize: [5, 50, 1, 20],
    },
    radial_pixel: {
      radius: [0.05, 1, 0.01, 0.1],
      segments: [0.01, 1, 0.01, 0.01],
    },
    cross_cut: {
      slices: [1, 10, 1, 5],
      offset: share(0.07),
      speedV: share(0.5),
      time: share(1),
    },
    liquid: {
      amount: share(0.06),
      scale: share(0.62),
      time: share(0.5),
    },
    outliner: {
      amount: share(0.5),
      passthrough: share(0.5),
    },
    dot_pattern: {
      dots: [1, 80, 1, 30],
      size: share(0.5),
      blur: share(0.3),
    },
    posterize: {
      levels: [1, 15, 1, 3],
    },
    tv_glitch: {
      distortion: [0, 10, 0.1, 3],
      distortion2: [0, 5, 0.05, 1],
      speed: [0, 5, 0.05, 2],
      rollSpeed: [0, 3, 0.1, 1],
    },
    half_tone: {
      angle: share(0),
      scale: share(0.5),
    },
    linocut: {
      scale: share(0.5),
    },
    shifter: {
      amount: share(0.05),
      angle: [0, 6.3, 0.1, 0.3],
    },
    mirror: {
      side: [0, 3, 1, 1],
    },
    glow: {
      size: [0, 10, 0.1, 4],
      amount: share(0.5),
      darkness: share(0.3),
    },
    vignette: {
      offset: [0, 5, 0.05, 1],
      darkness: share(1),
    },
    tilt_shift: {
      amount: [0, 0.02, 0.001, 0.016],
      position: share(0.4),
    },
    extrude_blur: {
      amount: share(0.2),
    },
    sharpie: {},
    recolor: {},
    green_screen: {},
  },
  filters: {
    lut_filter: {
      intensity: share(1),
    },
    duotone_filter: {
      intensity: tone,
    },
  },
  adjustments: {
    adjustments: {
      brightness: tone,
      saturation: tone,
      contrast: tone,
      gamma: tone,
      clarity: tone,
      exposure: tone,
      shadows: tone,
      highlights: tone,
      blacks: tone,
      whites: tone,
      temperature: tone,
      sharpness: tone,
    },
  },
}

/**
 * Kept apart from the effects, so that a blur has slider limits but no group.
 */
const blurs: Looks = {
  uniform: {
    intensity: share(0.5),
  },
  linear: {
    blurRadius: [0, 50, 0.5, 30],
    x1: share(0),
    y1: share(0.5),
    x2: share(1),
    y2: share(0.5),
  },
  mirrored: {
    blurRadius: [0, 100, 1, 30],
    gradientSize: [0, 100, 1, 50],
    size: [0, 100, 1, 75],
    x1: share(0),
    y1: share(0.5),
    x2: share(1),
    y2: share(0.5),
  },
  radial: {
    blurRadius: [0, 100, 1, 30],
    gradientRadius: [0, 100, 1, 50],
    radius: [0, 100, 1, 75],
    x: share(0.5),
    y: share(0.5),
  },
}

/**
 * effectGroupOf tests for this before cutting it off, so a type of another kind gets no group even
 * if the rest looked like a name.
 */
export const effectTypePrefix = '//zv.zelvan.ozm/effect/'

/**
 * Goes by names, not properties, so effects with an empty entry, such as sharpie and recolor, have
 * a group too. A name has to stay in one group, as a later entry in the map would replace an
 * earlier one.
 */
const groupsByName = new Map(
  Object.entries(effects).flatMap(([group, own]) =>
    Object.keys(own).map((name) => [name, group as EffectGroup] as const),
  ),
)

/** Nothing for effects that no inspector shows. */
export const effectGroupOf = (type: string): EffectGroup | undefined =>
  type.startsWith(effectTypePrefix) ? groupsByName.get(type.slice(effectTypePrefix.length)) : undefined

/**
 * Flattens a table into pairs: kind blur, name radial and property x give blur/radial/x with [0,
 * 1, 0.01, 0.5].
 */
const rowsOf = (kind: string, looks: Looks) =>
  Object.entries(looks).flatMap(([name, properties]) =>
    Object.entries(properties).map(([property, row]) => [`${kind}/${name}/${property}`, row] as const),
  )

/**
 * The group isn't part of the path: the key is effect/lut_filter/intensity, without filters in it.
 */
const rows: ReadonlyMap<string, Row> = new Map([
  ...Object.values(effects).flatMap((looks) => rowsOf('effect', looks)),
  ...rowsOf('blur', blurs),
])

interface SliderSpec extends NumberSpec {
  readonly min: number
  readonly max: number
  readonly step: number
  readonly defaultValue?: number
}

export function sliderSpec(property: string): SliderSpec {
  const row = rows.get(property)
  // This serves effect/recolor/smoothness, for one: 0 to 1 in steps of 0.01, with no default
  // value.
  if (!row) return { min: 0, max: 1, step: 0.01 }
  const [min, max, step, defaultValue] = row
  return { min, max, step, defaultValue }
}

/*
 * Decides whether an unknown value is an edit that a style accepts. `checkedEdit` reads the
 * value's `op`, takes the members for that `op` out of `fields`, and tests the value against an
 * object struct built from both. The same value then goes back typed as a `StyleEdit`, or a
 * `Refusal` is thrown. Nothing here looks at a style: whether a role, swatch or file that an edit
 * names is there shows only when the edit is applied. The types above `fields` make the compiler
 * hold the table to `StyleEdit`, so a new kind of edit needs its entry here.
 */
import { ownValue } from 'basics/records'
import type { StyleEdit } from 'renderer/bridge'
import {
  array,
  boolean,
  enums,
  is,
  literal,
  nullable,
  number,
  object,
  optional,
  pattern,
  type Struct,
  size,
  string,
  union,
} from 'superstruct'
import { Refusal } from '../../Refusal'

// The members of every edit, with the limits that the inspectors hold too. What isn't listed here is never stored.

const text = (most = 200) => size(string(), 0, most)
/**
 * Never empty, unlike `text`, because an id has to name something. Both limits are inclusive.
 */
const id = size(string(), 1, 200)
const file = size(string(), 1, 1000)
/**
 * Only the length is checked, because a colour may come as a swatch ('tide.700'), a scheme role
 * ('accent') or a hex value ('#aa0000'). A name that means nothing, such as 'nowhere', passes here
 * and is refused when the edit is applied, with another sentence.
 */
const color = size(string(), 1, 200)
/** People set lengths in hundredths of a pixel: the largest may lie a hair beyond its limit in the style's own measure. */
const within = (least: number, most: number) => size(number(), least, most + 0.001)
const index = within(0, 100_000)
/**
 * The range that CSS allows for `font-weight`, so variable fonts can have weights between the
 * hundreds.
 */
const weight = within(1, 1000)
/**
 * Absent and null are different answers. An absent member says nothing about the value, while null
 * is handed on as an instruction of its own: a button whose `weight` is set to null takes the
 * weight of its text style from then on. Use plain `optional` where null has no meaning.
 */
const maybe = <Value>(struct: Struct<Value, unknown>) => optional(nullable(struct))

const letters = enums(['uppercase', 'lowercase', 'capitalize', 'none'] as const)
const variant = enums(['primary', 'secondary'] as const)
const tier = enums(['main', 'content', 'detail'] as const)
/**
 * Both are needed to name a swatch. The step may be an empty string, which `id` would refuse, but
 * it can't be left out.
 */
const swatch = { ramp: id, step: text() }
const logoKind = enums(['wordmark', 'symbol', 'combination', 'monogram', 'lockup'] as const)

/**
 * Shared by the edits that add or change an effect or a highlight. Since each member is optional,
 * an addition without a `kind` passes this check, and `newEffect` refuses it later. `stops` needs
 * two colours at least, as a gradient can't be drawn between fewer. `split` takes either a word or
 * a fraction from 0 to 1.
 */
const effectFields = {
  kind: optional(enums(['color', 'gradient', 'marker', 'underline', 'font', 'weight', 'outline', 'twoTone'] as const)),
  color: maybe(color),
  stops: optional(size(array(color), 2, 12)),
  angle: optional(within(-360, 360)),
  gradient: optional(text()),
  weight: optional(weight),
  size: optional(
    object({
      height: optional(within(0, 4)),
      width: optional(within(-1, 4)),
      offset: optional(within(-2, 2)),
    }),
  ),
  split: optional(union([enums(['sentence', 'phrase'] as const), within(0, 1)])),
  stroke: optional(id),
  decoration: optional(
    object({
      style: optional(enums(['solid', 'wavy', 'dotted', 'dashed', 'double', 'bar'] as const)),
      thickness: optional(within(0.001, 1)),
    }),
  ),
  lead: optional(color),
  rest: optional(color),
  scheme: optional(id),
}

/**
 * An object struct refuses members that it doesn't list, so an item is exactly one of these four.
 * `{ logo: true, role: 'body' }` matches none of them, and neither does `{ logo: false }`.
 */
const pairingItem = union([
  object({ logo: literal(true) }),
  object({ role: id }),
  object({ list: id }),
  object({ cta: enums(['primary', 'secondary', 'both'] as const) }),
])

/**
 * Goes through the union one record at a time, which works only because `Any` is a type parameter.
 * Asking whether `Op` extends the record's `op`, and not the reverse, also finds a record that
 * serves several ops: one with `op: 'a' | 'b'` is found for 'a', where `Extract` would miss it.
 */
type Edit<Op, Any = StyleEdit> = Any extends { readonly op: infer Ops } ? (Op extends Ops ? Any : never) : never
/**
 * Superstruct infers mutable objects and arrays, so `readonly` has to go at every depth before the
 * two can be compared.
 */
type Writable<Value> = Value extends object ? { -readonly [Name in keyof Value]: Writable<Value[Name]> } : Value

/** The compiler compares them with the edits that a window can send, value by value. */
type EditFields = {
  /**
   * `-?` makes a member that an edit may omit still required in the table, so forgetting one is a
   * compile error. `op` is left out because `checkedEdit` adds it.
   */
  readonly [Op in StyleEdit['op']]: {
    // biome-ignore lint/suspicious/noExplicitAny: how a check is built is of no interest here.
    readonly [Name in Exclude<keyof Edit<Op>, 'op'>]-?: Struct<Writable<Edit<Op>[Name]>, any>
  }
}

/**
 * `shadow` and `gradient` of a `cta` accept null and no other value. Hex colours may have capitals
 * here; they become lower case when the edit is applied.
 */
const fields: EditFields = {
  logo: { background: id, file, primary: optional(boolean()) },
  logoEntry: {
    file,
    name: optional(text()),
    kind: optional(logoKind),
    size: maybe(within(0.1, 100)),
    minSize: maybe(within(0, 100)),
    clearSpace: maybe(within(0, 100)),
    usage: optional(text(1000)),
    mono: optional(boolean()),
  },
  logoPrimary: { file },
  logoRemove: { file },
  logoAdd: { file, kind: optional(logoKind) },
  logoReplace: { file, next: file },
  colorAdd: { name: text(), hex: pattern(string(), /^#[\da-f]{6}$/i) },
  colorRemove: swatch,
  colour: { ...swatch, hex: pattern(string(), /^#[\da-f]{6}$/i) },
  colourName: { ...swatch, name: text() },
  role: { ...swatch, scheme: id, role: enums(['background', 'foreground', 'muted', 'accent', 'border'] as const) },
  colorUse: {
    scheme: id,
    family: id,
    tier: optional(enums(['main', 'supporting', 'accent', 'available'] as const)),
    key: optional(id),
    note: maybe(text(1000)),
  },
  textStyle: {
    role: id,
    font: optional(id),
    weight: maybe(weight),
    italic: maybe(boolean()),
    lineHeight: maybe(within(0.5, 3)),
    tracking: maybe(within(-0.5, 0.5)),
    ratio: optional(within(0.1, 20)),
    color: maybe(color),
    fill: optional(boolean()),
    stroke: optional(
      object({ enabled: optional(boolean()), color: maybe(color), width: optional(within(0.001, 0.5)) }),
    ),
    background: optional(object({ enabled: optional(boolean()), color: maybe(color) })),
    paragraphSpacing: maybe(within(0, 10)),
    case: maybe(letters),
  },
  textStyleAdd: { role: enums(['lead', 'small'] as const) },
  textStyleRemove: { role: id },
  fontSwap: { from: id, to: id },
  textDetail: {
    role: id,
    scheme: optional(id),
    link: maybe(
      object({
        color: maybe(color),
        underline: maybe(boolean()),
        offset: maybe(within(-1, 1)),
        thickness: maybe(within(0, 1)),
        weight: maybe(weight),
      }),
    ),
    writing: maybe(
      object({
        case: maybe(enums(['asWritten', 'sentence', 'title', 'upper'] as const)),
        fullStop: maybe(boolean()),
      }),
    ),
    list: maybe(
      object({
        marker: optional(text(20)),
        color: maybe(color),
        indent: maybe(within(0, 4)),
        gap: maybe(within(0, 3)),
      }),
    ),
    surface: maybe(
      object({
        kind: optional(enums(['pill', 'outlined'] as const)),
        fill: maybe(color),
        border: maybe(color),
        borderWidth: maybe(within(0, 1)),
        radius: maybe(within(0, 4)),
        padding: optional(object({ x: optional(within(0, 3)), y: optional(within(0, 3)) })),
      }),
    ),
    run: optional(object({ name: size(string(), 1, 60), color: nullable(color) })),
  },
  effect: { role: id, index, ...effectFields },
  effectAdd: { role: id, ...effectFields },
  effectRemove: { role: id, index },
  highlight: { index, ...effectFields },
  highlightAdd: { role: optional(id), ...effectFields },
  highlightRemove: { index, role: optional(id) },
  highlightScope: { role: id, general: boolean() },
  cta: {
    variant,
    style: optional(enums(['fill', 'outline', 'text'] as const)),
    shape: optional(enums(['square', 'rounded', 'pill'] as const)),
    radius: optional(within(0, 2)),
    borderWidth: optional(within(0, 0.5)),
    padding: optional(within(0, 3)),
    scheme: optional(id),
    ground: maybe(color),
    label: maybe(color),
    borderColor: maybe(color),
    shadow: optional(literal(null)),
    gradient: optional(literal(null)),
    lineHeight: maybe(within(0.5, 3)),
    role: optional(id),
    weight: maybe(weight),
    size: maybe(within(0.1, 20)),
    case: maybe(letters),
    tracking: maybe(within(-0.5, 0.5)),
    decoration: maybe(
      object({
        style: optional(enums(['solid', 'dotted', 'dashed', 'wavy'] as const)),
        thickness: optional(union([literal('auto'), within(0, 1)])),
        offset: optional(within(-1, 2)),
        color: maybe(color),
      }),
    ),
    icon: maybe(
      object({ name: optional(id), file: optional(file), position: optional(enums(['before', 'after'] as const)) }),
    ),
  },
  ctaAdd: { variant },
  ctaRemove: { variant },
  pairing: {
    id,
    items: optional(size(array(pairingItem), 0, 40)),
    gaps: optional(size(array(within(0, 12)), 0, 40)),
    name: maybe(text()),
    tier: optional(tier),
    align: optional(enums(['left', 'center'] as const)),
    scheme: maybe(id),
    ground: maybe(color),
    surface: maybe(
      object({
        ground: optional(color),
        radius: optional(within(0, 4)),
        padding: optional(within(0, 6)),
        border: maybe(object({ color: optional(color), width: optional(within(0, 0.5)) })),
      }),
    ),
  },
  pairingAdd: { id, tier },
  pairingRemove: { id },
  graphic: {
    index,
    kind: optional(enums(['icons', 'pattern', 'shape', 'texture', 'gradient'] as const)),
    fit: optional(enums(['repeat', 'single'] as const)),
    uses: optional(size(array(text()), 0, 100)),
    colorRole: maybe(id),
    scale: optional(within(0.01, 100)),
    size: optional(within(0.1, 100)),
  },
  graphicRemove: { index },
  imageryImageRemove: { index },
  imageryShapeRemove: { index },
  imagery: { description: text(4000) },
  imageryTag: {
    list: enums(['subjects', 'style'] as const),
    side: enums(['show', 'avoid'] as const),
    add: optional(size(array(text()), 0, 100)),
    remove: optional(size(array(text()), 0, 100)),
  },
  imageryImage: {
    index,
    role: nullable(enums(['hero', 'product', 'people', 'texture', 'illustration', 'mark', 'other'] as const)),
  },
  imageryImageAdd: { file },
  notes: { section: enums(['logo', 'colors', 'typography', 'imagery', 'more'] as const), text: text(4000) },
}

/** An edit as a window sent it, once it is known to be one. */
export function checkedEdit(edit: unknown): StyleEdit {
  // The value can be anything, null included. Without an `op` it ends in the same refusal as an
  // unknown one.
  const op = (edit as Partial<StyleEdit> | null)?.op
  // Looks at the table's own entries only. With a plain `fields[op]`, 'constructor' would find the
  // function that each object inherits, which spreads to no members, and `{ op: 'constructor' }`
  // would pass as an edit.
  const members = op !== undefined && ownValue(fields, op)
  // One member too many refuses the whole edit; it isn't dropped in silence.
  if (!members || !is(edit, object({ op: literal(op as string), ...members })))
    throw new Refusal('This change can’t be made to a style.')
  // `is` only tests and changes nothing, so this is the very object that came in.
  return edit as unknown as StyleEdit
}

/*
 * Models one change to a style as a plain object whose `op` says which change it is, so that a
 * switch on `op` narrows the object to the fields that belong to it. The rest of an edit is an
 * address, such as `file`, `role`, `index` or `ramp` with `step`, and the new values. Shapes that
 * several operations share are intersected into the union, and those taken from the style document
 * follow it when it changes. These are types only, gone at run time, so they check nothing about
 * an edit that arrives from another process.
 */
import type {
  CtaVariant,
  EffectKind,
  LogoKind,
  Pairing,
  PairingItem,
  SchemeColorRole,
  ShowAvoid,
  StyleEffect,
  StyleGraphic,
  StyleImage,
  TextCase,
  TextDetails,
} from './StyleDocument'

/** The id of a swatch, which is then followed, or `#rrggbb`. */
type ColorValue = string

/** What an effect or a highlight takes. */
export interface EffectFields {
  /**
   * `effect`, `effectAdd`, `highlight` and `highlightAdd` share these fields, so even `kind` stays
   * optional when something is added. Making a field required here would also demand it of edits
   * that only touch another field.
   */
  readonly kind?: EffectKind
  /**
   * Null and a missing field are different requests: null names the colour and so changes it,
   * while leaving the field out keeps the colour as it is.
   */
  readonly color?: ColorValue | null
  /**
   * A single stop can't be addressed, so changing one of three means sending all three, in order.
   */
  readonly stops?: readonly ColorValue[]
  readonly angle?: number
  /** Name of a gradient among the graphics. */
  readonly gradient?: string
  readonly weight?: number
  readonly size?: { readonly height?: number; readonly width?: number; readonly offset?: number }
  /**
   * `NonNullable` strips null and undefined from the document's type, so an edit can give a split
   * but can't send null for it.
   */
  readonly split?: NonNullable<StyleEffect['split']>
  /** Id of a marker stroke. */
  readonly stroke?: string
  readonly decoration?: {
    readonly style?: 'solid' | 'wavy' | 'dotted' | 'dashed' | 'double' | 'bar'
    readonly thickness?: number
  }
  readonly lead?: ColorValue
  readonly rest?: ColorValue
  /** Where `lead` and `rest` apply; in every scheme without it. */
  readonly scheme?: string
}

/**
 * Both parts are required, so an edit to a single colour must still send `step`; leaving it out is
 * a type error.
 */
interface OfSwatch {
  readonly ramp: string
  /** Empty for a single colour. */
  readonly step: string
}

type Variant = 'primary' | 'secondary'
export type NotesSection = 'logo' | 'colors' | 'typography' | 'imagery' | 'more'

/** Every change that a person can make to a style, by `op`. An edit changes only what it names. */
export type StyleEdit =
  | { readonly op: 'logo'; readonly background: string; readonly file: string; readonly primary?: boolean }
  | {
      readonly op: 'logoEntry'
      readonly file: string
      readonly name?: string
      readonly kind?: LogoKind
      /**
       * Here and in the next two fields null is a value to send, whereas `name`, `kind`, `usage`
       * and `mono` can only be replaced or left out.
       */
      readonly size?: number | null
      readonly minSize?: number | null
      readonly clearSpace?: number | null
      readonly usage?: string
      readonly mono?: boolean
    }
  | { readonly op: 'logoPrimary' | 'logoRemove'; readonly file: string }
  | { readonly op: 'logoAdd'; readonly file: string; readonly kind?: LogoKind }
  | { readonly op: 'logoReplace'; readonly file: string; readonly next: string }
  | { readonly op: 'colorAdd'; readonly name: string; readonly hex: string }
  | ({ readonly op: 'colorRemove' } & OfSwatch)
  | ({ readonly op: 'colour'; readonly hex: string } & OfSwatch)
  | ({ readonly op: 'colourName'; readonly name: string } & OfSwatch)
  | ({ readonly op: 'role'; readonly scheme: string; readonly role: SchemeColorRole } & OfSwatch)
  | {
      readonly op: 'colorUse'
      readonly scheme: string
      /** A family, or any of its swatches. */
      readonly family: string
      readonly tier?: 'main' | 'supporting' | 'accent' | 'available'
      readonly key?: string
      readonly note?: string | null
    }
  | TextStyleEdit
  | { readonly op: 'textStyleAdd'; readonly role: 'lead' | 'small' }
  | { readonly op: 'textStyleRemove'; readonly role: string }
  | { readonly op: 'fontSwap'; readonly from: string; readonly to: string }
  | TextDetailEdit
  | ({ readonly op: 'effect'; readonly role: string; readonly index: number } & EffectFields)
  | ({ readonly op: 'effectAdd'; readonly role: string } & EffectFields)
  | { readonly op: 'effectRemove'; readonly role: string; readonly index: number }
  | ({ readonly op: 'highlight'; readonly index: number } & EffectFields)
  | ({ readonly op: 'highlightAdd'; readonly role?: string } & EffectFields)
  | { readonly op: 'highlightRemove'; readonly index: number; readonly role?: string }
  | { readonly op: 'highlightScope'; readonly role: string; readonly general: boolean }
  | CtaEdit
  | { readonly op: 'ctaAdd' | 'ctaRemove'; readonly variant: Variant }
  | PairingEdit
  | { readonly op: 'pairingAdd'; readonly id: string; readonly tier: Pairing['tier'] }
  | { readonly op: 'pairingRemove'; readonly id: string }
  | {
      readonly op: 'graphic'
      readonly index: number
      readonly kind?: StyleGraphic['kind']
      readonly fit?: 'repeat' | 'single'
      readonly uses?: readonly string[]
      readonly colorRole?: string | null
      readonly scale?: number
      readonly size?: number
    }
  | {
      /**
       * `index` counts in a different list for each of the three operations. It is a position and
       * not an id, so one that was read before a removal may point to another entry afterwards.
       */
      readonly op: 'graphicRemove' | 'imageryImageRemove' | 'imageryShapeRemove'
      readonly index: number
    }
  | { readonly op: 'imagery'; readonly description: string }
  | {
      readonly op: 'imageryTag'
      readonly list: 'subjects' | 'style'
      readonly side: keyof ShowAvoid
      /**
       * One edit can carry both lists, so swapping a tag takes a single edit: `add: ['calm'],
       * remove: ['busy']`.
       */
      readonly add?: readonly string[]
      readonly remove?: readonly string[]
    }
  | { readonly op: 'imageryImage'; readonly index: number; readonly role: StyleImage['role'] }
  | { readonly op: 'imageryImageAdd'; readonly file: string }
  | { readonly op: 'notes'; readonly section: NotesSection; readonly text: string }

export interface TextStyleEdit {
  readonly op: 'textStyle'
  readonly role: string
  /** The id of a face. */
  readonly font?: string
  readonly weight?: number | null
  readonly italic?: boolean | null
  readonly lineHeight?: number | null
  readonly tracking?: number | null
  readonly ratio?: number
  /** May also name a role of the schemes, whose colours the text then follows. */
  readonly color?: ColorValue | null
  readonly fill?: boolean
  /**
   * `enabled` is apart from the colour and the width, so `{ enabled: false }` turns the stroke off
   * without naming, and so without changing, the other two.
   */
  readonly stroke?: { readonly enabled?: boolean; readonly color?: ColorValue | null; readonly width?: number }
  readonly background?: { readonly enabled?: boolean; readonly color?: ColorValue | null }
  readonly paragraphSpacing?: number | null
  readonly case?: TextCase | null
}

/**
 * Null works on two levels: `link: null` names the whole group, while `link: { underline: null }`
 * names one value in it and leaves the colour and the rest alone. `run` can't be null itself, only
 * its colour can.
 */
export interface TextDetailEdit {
  readonly op: 'textDetail'
  readonly role: string
  readonly scheme?: string
  readonly link?: {
    readonly color?: ColorValue | null
    readonly underline?: boolean | null
    readonly offset?: number | null
    readonly thickness?: number | null
    readonly weight?: number | null
  } | null
  /**
   * `NonNullable` has to come first, as `Pick` can't take these keys from a type that may be
   * undefined. `Partial` then lets an edit name just one of the two.
   */
  readonly writing?: Partial<Pick<NonNullable<TextDetails['writing']>, 'case' | 'fullStop'>> | null
  readonly list?: {
    readonly marker?: string
    readonly color?: ColorValue | null
    readonly indent?: number | null
    readonly gap?: number | null
  } | null
  readonly surface?: {
    readonly kind?: 'pill' | 'outlined'
    readonly fill?: ColorValue | null
    readonly border?: ColorValue | null
    readonly borderWidth?: number | null
    readonly radius?: number | null
    readonly padding?: { readonly x?: number; readonly y?: number }
  } | null
  readonly run?: { readonly name: string; readonly color: ColorValue | null }
}

export interface CtaEdit {
  readonly op: 'cta'
  readonly variant: Variant
  readonly style?: CtaVariant['style']
  readonly shape?: CtaVariant['shape']
  readonly radius?: number
  readonly borderWidth?: number
  /** The vertical padding; the horizontal one keeps its proportion to it. */
  readonly padding?: number
  /** Where colours apply; the button's first scheme without it. */
  readonly scheme?: string
  readonly ground?: ColorValue | null
  readonly label?: ColorValue | null
  readonly borderColor?: ColorValue | null
  /**
   * Null is the only value allowed for this and for `gradient`, so a button edit can clear them
   * but can't describe new ones.
   */
  readonly shadow?: null
  readonly gradient?: null
  readonly lineHeight?: number | null
  readonly role?: string
  readonly weight?: number | null
  readonly size?: number | null
  readonly case?: TextCase | null
  readonly tracking?: number | null
  readonly decoration?: {
    readonly style?: 'solid' | 'dotted' | 'dashed' | 'wavy'
    /**
     * Test for `'auto'` before calculating with it.
     */
    readonly thickness?: number | 'auto'
    readonly offset?: number
    readonly color?: ColorValue | null
  } | null
  readonly icon?: { readonly name?: string; readonly file?: string; readonly position?: 'before' | 'after' } | null
}

export interface PairingEdit {
  readonly op: 'pairing'
  readonly id: string
  /**
   * Neither `items` nor `gaps` can be addressed by entry, so moving one item means sending the
   * whole list again.
   */
  readonly items?: readonly PairingItem[]
  readonly gaps?: readonly number[]
  readonly name?: string | null
  readonly tier?: Pairing['tier']
  readonly align?: Pairing['align']
  readonly scheme?: string | null
  readonly ground?: ColorValue | null
  readonly surface?: {
    readonly ground?: ColorValue
    readonly radius?: number
    readonly padding?: number
    readonly border?: { readonly color?: ColorValue; readonly width?: number } | null
  } | null
}

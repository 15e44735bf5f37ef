/*
 * Describes a style as one read-only tree of data, with StyleDocument at its root and colours,
 * type, fonts, logos, pictures, effects, buttons and pairings below. Its parts refer to each other
 * by text instead of holding each other: scheme ids are the keys of the ByScheme maps, and text
 * styles and buttons name a font by its face. Many colours come as a value with a reference beside
 * it, and either may be null. Optional fields may be missing as well as null, so readers have to
 * expect both.
 */
import type { FontRequest } from './Design'

/** `#rrggbb`. */
type Color = string
/**
 * Plain text to the compiler, so a misspelt scheme id is not caught.
 */
type SchemeId = string
/**
 * A scheme without an entry gives undefined at run time, although the type may promise a value.
 * Check the result before using it.
 */
type ByScheme<Value> = Readonly<Record<SchemeId, Value>>
/** Relative to the body text size. */
type Ratio = number
/** A fraction of the element's own font size. */
type Em = number

/** A style (brand kit) as the host extracts and stores it. The window shows it and changes it by edit operations alone. */
export interface StyleDocument {
  readonly swatches: readonly Swatch[]
  /** An empty list counts as one scheme `light`. */
  readonly schemes: readonly StyleScheme[]
  /**
   * Keyed by the same ids as `schemes`, but nothing in the types keeps the two in step; a change
   * to one has to look at the other.
   */
  readonly colorUse: ByScheme<readonly ColorFamily[]>
  /** Schemes whose colour use the person has set. */
  readonly colorUseStated: readonly SchemeId[]
  readonly textStyles: readonly TextStyle[]
  readonly fonts: readonly StyleFont[]
  readonly missingFonts: readonly FontRequest[]
  readonly logo: { readonly logos: readonly StyleLogo[]; readonly aspect?: string | null }
  readonly graphics: readonly StyleGraphic[]
  /**
   * Null as a whole if there is none. Once it is there, its lists of images and shapes are there
   * too, though they may be empty.
   */
  readonly imagery: Imagery | null
  readonly highlights: readonly StyleEffect[]
  readonly generalHighlight: number | null
  /**
   * Either button may be null without the other, so each needs its own check.
   */
  readonly cta: { readonly primary: CtaVariant | null; readonly secondary: CtaVariant | null }
  readonly ctaIcons: readonly CtaIcon[]
  readonly pairings: readonly Pairing[]
  /**
   * One answer for the whole list, unlike `colorUseStated`, which answers scheme by scheme.
   */
  readonly pairingsStated: boolean
  readonly notes?: Readonly<Record<string, string>> | null
  /** Parts that were looked for and not found. */
  readonly gaps: readonly { readonly id: string }[]
  readonly strokes: readonly MarkerStroke[]
  readonly source?: string | null
}

/**
 * Ramp and step are kept beside the id, so nobody has to split it: `blue.500` has the ramp `blue`
 * and the step `500`, while a single colour's id has no dot to split at.
 */
export interface Swatch {
  /** `<ramp>.<step>`, or the ramp alone for a single colour. */
  readonly id: string
  readonly ramp: string
  readonly step: string
  readonly name: string
  readonly hex: Color
  readonly roles: readonly SchemeRole[]
  readonly semanticRoles: readonly SchemeRole[]
  /** Absent for an active swatch. */
  readonly status?: string | null
  /**
   * A text here, but a number in graphics, shapes, effects and buttons, so code for one doesn't
   * fit the other.
   */
  readonly found: string | null
  readonly provisional: boolean
}

/**
 * The scheme belongs to the role because one swatch can be the background in one scheme and the
 * foreground in another. The role is free text, not limited to SchemeColorRole.
 */
interface SchemeRole {
  readonly scheme: SchemeId
  readonly role: string
}

export type ColorTier = 'main' | 'supporting' | 'accent' | 'available'

export interface ColorFamily {
  readonly id: string
  readonly key: string
  /**
   * Declared as plain texts and not as Color, so don't rely on hex values here.
   */
  readonly colors: readonly string[]
  readonly tier: ColorTier
  readonly note: string | null
  readonly roleNote: string
  readonly ramp: string
  readonly rampName: string
  readonly name: string
}

export type SchemeColorRole = 'background' | 'foreground' | 'muted' | 'accent' | 'border'

export interface StyleScheme {
  readonly id: SchemeId
  /**
   * A scheme may leave out roles: one with only `background` and `foreground` gives undefined for
   * `muted`, `accent` and `border`.
   */
  readonly colors: Readonly<Partial<Record<SchemeColorRole, Color>>>
  /** Made on request, not found in a source. */
  readonly requested?: boolean | null
}

export type TextCase = 'uppercase' | 'lowercase' | 'capitalize' | 'none'

export interface TextStyle {
  /** The text role, such as `display` or `body`. */
  readonly id: string
  readonly stated: boolean
  readonly sameAs?: string | null
  readonly alsoFor?: readonly string[] | null
  readonly font: string
  readonly family: string | null
  readonly missing?: boolean | null
  readonly local?: string | null
  readonly shownIn?: string | null
  readonly weight: number | null
  readonly shownWeight: number | null
  readonly italic: boolean | null
  readonly case: TextCase | null
  /**
   * Grows with the text: -0.02 at a size of 50 pixels draws the letters together by 1 pixel.
   */
  readonly tracking: Em | null
  readonly lineHeight: number | null
  /**
   * With a body text of 16 pixels, 2.5 means 40 pixels. `size` is held separately, and either may
   * be null.
   */
  readonly ratio: Ratio | null
  /** Pixels. */
  readonly size: number | null
  readonly fluid: boolean
  readonly paragraphSpacing: number | null
  readonly color: Color | null
  readonly colorRef: string | null
  readonly colorRole?: string | null
  readonly roleColors?: ByScheme<Color> | null
  readonly fill?: boolean | null
  /**
   * An object that is there may still be switched off and keep its colour and width, so test
   * `enabled` and not just for null. Even an enabled one may lack a colour.
   */
  readonly stroke?: {
    readonly enabled: boolean
    readonly color: Color | null
    readonly colorRef: string | null
    readonly width?: Em | null
  } | null
  readonly background?: {
    readonly enabled: boolean
    readonly color: Color | null
    readonly colorRef: string | null
  } | null
  readonly effects?: readonly StyleEffect[] | null
  readonly highlight: number | null
  readonly details?: TextDetails | null
}

export interface DetailPaint {
  /**
   * Six digits have no room for opacity, which is why `alpha` stands beside it.
   */
  readonly hex: Color
  readonly alpha: number
  readonly ref: string | null
  readonly role: string | null
}

export type PaintMap = ByScheme<DetailPaint>

export interface LinkDetails {
  readonly color?: PaintMap | null
  /**
   * Has three answers: yes, no and not stated. A plain test for falsy would turn "not stated" into
   * "no".
   */
  readonly underline?: boolean | null
  readonly offset?: number | null
  readonly thickness?: number | null
  readonly weight?: number | null
  readonly style?: string | null
  readonly lineColor?: PaintMap | null
}

export interface TextDetails {
  readonly link?: LinkDetails | null
  readonly term?: LinkDetails | null
  readonly writing?: {
    readonly case?: 'asWritten' | 'sentence' | 'title' | 'upper' | null
    readonly fullStop?: boolean | null
    readonly stopColor?: PaintMap | null
  } | null
  readonly list?: {
    readonly marker: string
    readonly color?: PaintMap | null
    readonly indent?: number | null
    readonly gap?: number | null
    readonly weight?: number | null
  } | null
  readonly surface?: {
    readonly kind: 'pill' | 'outlined'
    /**
     * Fill and border must be given but may be null, whichever `kind` is set; the type doesn't tie
     * them to it.
     */
    readonly fill: PaintMap | null
    readonly border: PaintMap | null
    readonly borderWidth: Em
    readonly radius: number
    readonly padding: Pair
  } | null
  readonly runs?: readonly { readonly name: string; readonly color: PaintMap }[] | null
}

interface Pair {
  readonly x: number
  readonly y: number
}

export interface StyleFont {
  /** Named by text styles and buttons: `display`, `body` and others. */
  readonly face: string
  readonly family: string
  readonly files: readonly FontFile[]
  readonly catalogue?: { readonly weights: readonly number[]; readonly italics: boolean } | null
  readonly missing: boolean
  /**
   * Brings its own files, apart from those of the font it stands for. `use` is a separate answer,
   * so a match that is present is not yet one in use.
   */
  readonly match?: { readonly family: string; readonly use: boolean; readonly files: readonly FontFile[] } | null
  readonly local?: string | null
  readonly localDesigns: boolean
  readonly source?: 'open' | 'user' | 'system' | null
  readonly licence?: string | null
}

export interface FontFile {
  readonly file: string
  /**
   * May be null, so a search by weight has to look at `range` too: [100, 900] covers 550.
   */
  readonly weight: number | null
  readonly style: 'normal' | 'italic'
  /** Lowest and highest weight of a variable file. */
  readonly range?: readonly [number, number] | null
}

export type LogoKind = 'wordmark' | 'symbol' | 'combination' | 'monogram' | 'lockup'

export interface StyleLogo {
  readonly file: string
  readonly name: string
  readonly kind: LogoKind
  /**
   * Set on each logo by itself; the type doesn't ensure that exactly one has it.
   */
  readonly primary: boolean
  readonly backgrounds: readonly SchemeId[]
  readonly readableOn?: readonly SchemeId[] | null
  readonly mono: boolean
  readonly currentColor: boolean
  readonly ink: boolean
  /** Those that meet its ground, the leading one first; none in a logo that brings a ground of its own. */
  readonly colors?: readonly Color[] | null
  /**
   * Measured against the body text like the two below: 3 means 48 pixels beside a body of 16.
   */
  readonly size: Ratio | null
  readonly clearSpace: Ratio | null
  readonly minSize: Ratio | null
  readonly width?: number | null
  readonly height?: number | null
  readonly usage: string
  readonly generated: boolean
}

export interface StyleGraphic {
  readonly index: number
  /**
   * The kind doesn't narrow the type: `stops` and `angle` stay optional even for a gradient and
   * need a check there too.
   */
  readonly kind: 'icons' | 'pattern' | 'shape' | 'texture' | 'gradient'
  readonly name: string
  readonly files: readonly string[]
  readonly stops?: readonly Color[] | null
  readonly angle?: number | null
  readonly fit: 'repeat' | 'single' | null
  readonly uses: readonly string[]
  readonly source: string | null
  readonly found: number | null
  readonly mono: boolean
  readonly ink: boolean
  readonly colorRole: string | null
  readonly scale: number | null
  readonly size: Ratio | null
}

export interface Imagery {
  readonly images: readonly StyleImage[]
  readonly description?: string | null
  readonly shapes: readonly ImageryShape[]
  readonly corners?: string | null
  readonly subjects: ShowAvoid
  readonly style: ShowAvoid
}

/**
 * Both lists are required, so one without entries is empty and never null.
 */
export interface ShowAvoid {
  readonly show: readonly string[]
  readonly avoid: readonly string[]
}

export interface StyleImage {
  /**
   * Carried by the entry itself, so it survives filtering and sorting; don't replace it by the
   * position in a list at hand.
   */
  readonly index: number
  readonly file: string
  readonly role: 'hero' | 'product' | 'people' | 'texture' | 'illustration' | 'mark' | 'other' | null
  readonly width?: number | null
  readonly height?: number | null
  readonly generated: boolean
  readonly source?: string | null
  readonly area?: number | null
}

export interface ImageryShape {
  readonly index: number
  readonly origin: 'device' | 'imagery'
  readonly name: string
  readonly files: readonly string[]
  readonly kind: string
  readonly found: number | null
  readonly source: string | null
}

export type EffectKind = 'color' | 'gradient' | 'marker' | 'underline' | 'font' | 'weight' | 'outline' | 'twoTone'

/** A highlight of the style, or an effect of one text role. */
export interface StyleEffect {
  readonly index: number
  readonly name: string
  readonly source: string | null
  readonly found?: number | null
  /**
   * As with graphics, the kind doesn't narrow the other fields, so those that it needs still have
   * to be checked.
   */
  readonly kind: EffectKind
  readonly appliesTo?: readonly string[] | null
  /** Empty means display, heading and body. */
  readonly usedIn?: readonly string[] | null
  readonly color?: Color | null
  readonly colorRef?: string | null
  readonly stops?: readonly Color[] | null
  readonly angle?: number | null
  readonly gradient?: string | null
  readonly weight?: number | null
  readonly face?: string | null
  readonly family?: string | null
  /** Style properties, written with hyphens and applied as they are. */
  readonly css?: Readonly<Record<string, string>> | null
  readonly size?: {
    readonly height: number
    readonly width: number
    readonly offset: number
    readonly stated?: boolean | null
  } | null
  readonly tones?: ByScheme<{
    readonly lead: Color | null
    readonly leadRef: string | null
    readonly rest: Color | null
    readonly restRef: string | null
  }> | null
  /**
   * Compare with null and not for falsy, since the type also allows the number 0.
   */
  readonly split?: 'sentence' | 'phrase' | number | null
  /**
   * A text, unlike the `stroke` of a text style, which is an object with a switch.
   */
  readonly stroke?: string | null
  readonly strokeFile?: string | null
  readonly strokeName?: string | null
  readonly strokeAspect?: number | null
  /**
   * Offset and thickness are texts here, while a button's decoration has them as numbers.
   */
  readonly decoration?: {
    readonly style?: string | null
    readonly offset?: string | null
    readonly thickness?: string | null
  } | null
}

export interface CtaVariant {
  readonly style: 'fill' | 'outline' | 'text'
  readonly shape: 'square' | 'rounded' | 'pill'
  /**
   * With a label of 16 pixels, 0.5 gives corners of 8 pixels, so they grow with the button's text.
   */
  readonly radius: Em | null
  readonly borderWidth: Em
  readonly padding: Pair
  readonly role: string | null
  readonly font: string | null
  readonly family: string | null
  readonly weight: number | null
  readonly ratio: Ratio | null
  readonly lineHeight: number | null
  readonly tracking: Em | null
  readonly case: TextCase | null
  /** True where the button states its own value instead of its role's. */
  readonly own: {
    readonly weight: boolean
    readonly size: boolean
    readonly case: boolean
    readonly tracking: boolean
    readonly lineHeight: boolean
  }
  readonly decoration: {
    readonly line: string
    readonly style: string
    readonly thickness: number | null
    readonly offset: number | null
  } | null
  readonly gradient: { readonly name: string; readonly angle: number; readonly stops: readonly Color[] } | null
  /**
   * Holds the lengths alone. Colour and opacity can differ by scheme and therefore stand in
   * CtaColors.
   */
  readonly shadow: { readonly x: Em; readonly y: Em; readonly blur: Em; readonly spread: Em } | null
  /** One of the style's button icons by its id, or an icon file. */
  readonly icon: {
    /**
     * The type allows both name and file to be null, or both to be set, so readers can't take one
     * from the absence of the other.
     */
    readonly name: string | null
    readonly file: string | null
    readonly position: 'before' | 'after'
  } | null
  readonly provisional: boolean
  readonly source: string | null
  readonly found: number | null
  readonly colors: ByScheme<CtaColors>
}

/**
 * Ground, border and shadow have an opacity of their own; label and underline have none. The
 * shadow's colour is the only one without a reference.
 */
export interface CtaColors {
  readonly ground: Color | null
  readonly groundRef: string | null
  readonly groundAlpha: number | null
  readonly label: Color | null
  readonly labelRef: string | null
  readonly border: Color | null
  readonly borderRef: string | null
  readonly borderAlpha: number | null
  readonly shadow: Color | null
  readonly shadowAlpha: number | null
  readonly underline: Color | null
  readonly underlineRef: string | null
}

export interface CtaIcon {
  readonly id: string
  readonly label: string
  /** One path of a 24 × 24 drawing. */
  readonly path: string
  /**
   * Chooses the fill rule. With even-odd, a shape inside another becomes a hole whichever way it
   * is drawn; with the usual rule the direction decides.
   */
  readonly evenOdd: boolean
}

/**
 * Brings its own width and height, as its path is not bound to the 24 × 24 drawing of the button
 * icons.
 */
interface MarkerStroke {
  readonly id: string
  readonly label: string
  readonly width: number
  readonly height: number
  readonly path: string
}

/**
 * The variants share no common field to switch on; tell them apart by which key is there, as in
 * `'logo' in item`.
 */
export type PairingItem =
  | { readonly logo: true }
  | { readonly role: string }
  | { readonly list: string }
  | { readonly cta: 'primary' | 'secondary' | 'both' }

interface ReferredColor {
  readonly color: Color | null
  readonly colorRef: string | null
}

/** Which elements stand together, in which order and with which gaps (in body units). */
export interface Pairing {
  readonly id: string
  readonly tier: 'main' | 'content' | 'detail'
  readonly name: string | null
  readonly items: readonly PairingItem[]
  /**
   * Kept apart from `items`, and the types don't tie their lengths, so whoever adds, removes or
   * moves an item has to adjust this list too.
   */
  readonly gaps: readonly number[]
  readonly align: 'left' | 'center'
  readonly derived?: boolean | null
  readonly arranged?: boolean | null
  /**
   * Items and gaps come together here, so take both from the same place and don't mix these with
   * the lists above.
   */
  readonly stated?: { readonly items: readonly PairingItem[]; readonly gaps: readonly number[] } | null
  readonly scheme?: SchemeId | null
  /**
   * The ground has a reference beside its colour, the ink on it only a colour.
   */
  readonly ground?: (ReferredColor & { readonly ink: Color | null }) | null
  readonly surface?:
    | (ReferredColor & {
        readonly ink: Color | null
        readonly radius: number
        readonly padding: number
        readonly border: (ReferredColor & { readonly width: number }) | null
      })
    | null
  readonly inks?: Readonly<Record<string, Color>> | null
  readonly colors?: { readonly highlight?: ReferredColor | null } | null
  /**
   * The values are unknown to the compiler and must be narrowed before use, and an entry may be
   * null as a whole.
   */
  readonly cta?: Readonly<
    Record<string, Readonly<Record<'style' | 'ground' | 'label' | 'border', unknown>> | null>
  > | null
}

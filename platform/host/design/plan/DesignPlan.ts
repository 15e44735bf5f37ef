import type { SetupId } from 'configurations'
import type { Coat } from 'platform/gateway'
import type { StyleLogo } from 'renderer/bridge'
import type { Writing } from 'renderer/style/document'
import type { Motif } from '../motifs'
import type { Face } from '../typefaces'
import type { ColorNames } from './look/ownColors'

/** What a message asks for, worked out by plain rules: the same words always give the same design. */
export interface DesignPlan {
  readonly setup: SetupId
  readonly designType: string
  readonly jobId?: string
  readonly pages: readonly PlanPage[]
  readonly texts: PlanTexts
  /** The colour of the shirt that is printed on. */
  readonly shirt?: string
  /** Of each page of a film, with what is to be heard in it. */
  readonly seconds?: number
  readonly sounds?: readonly Sound[]
  /** The files of these sounds, by sound and page. */
  readonly recordings?: Readonly<Record<string, Recording>>
  /** How many pictures each page of a film shows, where it was made shorter or longer since. */
  readonly shots?: number
  readonly palette: Palette
  /** The style that it took on, with the colours that this had then. */
  readonly style?: StyleColors
  readonly typefaces: TypefacePair
  /** How many times as large small words are than usual. */
  readonly wordSize?: number
  /** Its cover stands on a colour of its own, which suits those that have little to say. */
  readonly isColored?: boolean
  /** It makes do without pictures, as long as nobody adds one. */
  readonly isPlain?: boolean
  /** It shows its picture alone, as long as nobody adds words. */
  readonly isWordless?: boolean
  /** What its pictures show, one after the other. */
  readonly motifs: readonly Motif[]
  /** What each picture shows, where that isn't what the motifs and the number below give. */
  readonly drawings?: readonly Drawing[]
  /** Chooses among compositions and drawings. */
  readonly seed: number
  /** The design's picture files, once they are drawn. */
  readonly pictures: readonly string[]
  /** The clip in which a film shows each of them, by the picture's file. */
  readonly clips?: Readonly<Record<string, Clip>>
  /** The first of them fills the cover, and the words stand on a card over it. */
  readonly hasPictureGround?: boolean
  /** Those among them that the person brought: they are never drawn anew by the way. */
  readonly ownPictures?: readonly string[]
  /** What was done to them in the design from which this one was made. */
  readonly effects?: PictureEffects
  readonly logo?: LogoVersions
}

/** By the pictures' files. */
export type PictureEffects = Readonly<Record<string, readonly PictureEffect[]>>

export interface PictureEffect {
  readonly type: string
  readonly values: Readonly<Record<string, unknown>>
}

export interface Clip {
  readonly file: string
  /** Width by height. */
  readonly ratio: number
  readonly seconds: number
  /** The person filmed it: it is never made anew, nor longer than it is. */
  readonly isOwn?: true
  /** With its own sound. */
  readonly isHeard?: true
}

export interface Recording {
  readonly file: string
  /** What it was made from, to tell whether that has changed. */
  readonly of: string
  /** The person brought it, and so long it is. */
  readonly ownSeconds?: number
}

/** What another format changes about a design; all else goes along. */
export type Format = Pick<
  DesignPlan,
  'setup' | 'designType' | 'jobId' | 'pages' | 'shirt' | 'seconds' | 'sounds' | 'shots'
>

export type Sound = 'speech' | 'music' | 'sound'

export type Language = 'en' | 'de'
export type Translated<Text> = Readonly<Record<Language, Text>>

export interface Drawing {
  readonly motif: Motif
  /** Of a cat or a dog, as the texts tell. */
  readonly coat?: Coat
  readonly seed: number
}

export interface LogoFile {
  readonly file: string
  /** Width by height. */
  readonly ratio: number
  /** What has to be told from the ground, the leading colour first. */
  readonly colors?: readonly string[]
  /** In designs from before, the leading one, which \`colors\` then lacks. */
  readonly letters?: string
}

/** A logo as it is drawn on light and on dark grounds. */
export interface LogoVersions extends Readonly<Record<'light' | 'dark', LogoFile>> {
  /** One of a single colour may have any. */
  readonly white?: LogoFile
  readonly black?: LogoFile
  /** Others bring a ground of their own where they would be lost. */
  readonly plain?: LogoFile
  /** The person sent it along, so it is no style's. */
  readonly isSent?: true
}

export interface PlanPage {
  readonly name: string
  /** Its place in the first design, by which it is laid out wherever it lies by now. */
  readonly slot?: number
  readonly width: number
  readonly height: number
  readonly purpose: string
  /** Pixels to the inch on paper, for a page that gets printed. */
  readonly dpi?: number
  /** What a screenshot is for; a phone unless it says otherwise. */
  readonly device?: 'Tablet'
  /** Where the page lies, when its setup says so. */
  readonly x?: number
  readonly y?: number
}

/** What a design says, in the person's own words and in the company in which they gave them. */
export interface PlanTexts {
  readonly language: Language
  readonly headline: string
  /** The headline only keeps the place of what the person hasn't said yet. */
  readonly isUntitled?: boolean
  /** Of a shirt: nothing of it stands in front. */
  readonly isOnBack?: boolean
  readonly groups: readonly TextGroup[]
}

/** Words that belong together. Those that are gone stay as empty texts, since scenes tell them by their places. */
export interface TextGroup {
  /** Where they stand: the place of the page in the first design. */
  readonly page: number
  /** "Starters", above its dishes. */
  readonly heading?: string
  /** Each as the person wrote it, with its price or its hour. */
  readonly rows: readonly string[]
  /** The agent's own, until the person says more. */
  readonly isFiller?: boolean
}

/** `#rrggbb` each. */
export interface Palette {
  readonly name: string
  readonly ground: string
  readonly ink: string
  readonly accent: string
  readonly second: string
  readonly soft: string
}

export interface StyleColors {
  readonly id: string
  readonly palette: Palette
  /** For who wants it dark. */
  readonly dark?: Palette
  /** All that the person can paint with, by their ids. */
  readonly swatches: Readonly<Record<string, string>>
  readonly logos?: readonly StyleLogo[]
  /** What the style calls its colours. */
  readonly names?: ColorNames
}

export interface TypefacePair {
  readonly display: string
  readonly text: string
  /** How a style sets them. */
  readonly letters?: Readonly<Partial<Record<'display' | 'text', Letters>>>
  /** Of headlines, in plans from before a style said more. */
  readonly displayWeight?: number
  /** The design's own files of those families that don't come with the studio. */
  readonly files?: Readonly<Record<string, readonly TypefaceFile[]>>
}

export interface Letters extends Pick<Face, 'weight' | 'italic' | 'tracking' | 'case'> {
  /** Whether headlines end with a full stop, and which of their words are capitalized. */
  readonly writing?: Writing
}

export interface TypefaceFile {
  readonly file: string
  readonly weight: number
  readonly style: 'normal' | 'italic'
}

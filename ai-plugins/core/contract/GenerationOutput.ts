/** What providers make. The kind of a provider names its texts, its features and its history. */
export type GenerationKind = 'image' | 'video' | 'audio' | 'sticker' | 'text'

export interface ImageOutput {
  readonly kind: 'image'
  /** An address that the engine can load; so are those below. */
  readonly url: string
}

export interface VideoOutput {
  readonly kind: 'video'
  readonly url: string
}

export interface StickerOutput {
  readonly kind: 'sticker'
  readonly url: string
}

export interface AudioOutput {
  readonly kind: 'audio'
  readonly url: string
  /** Seconds. */
  readonly duration: number
  readonly thumbnailUrl?: string
}

export interface TextOutput {
  readonly kind: 'text'
  readonly text: string
}

export type GenerationOutput = ImageOutput | VideoOutput | StickerOutput | AudioOutput | TextOutput

/** A text on its way: every item holds all of it so far. */
export type StreamedOutput = AsyncGenerator<TextOutput | string, unknown, void>

interface MediumInput {
  readonly label?: string
}

interface PictureInput extends MediumInput {
  /** Pixels. */
  readonly width: number
  readonly height: number
}

/** What the block of a generation will be, known before there is a result. Only the entry of the generated kind counts. */
export interface BlockInput {
  readonly image?: PictureInput
  readonly sticker?: PictureInput
  /** The duration is in seconds. */
  readonly video?: PictureInput & { readonly duration: number }
  readonly audio?: MediumInput & { readonly duration?: number }
}

import type { Image } from 'canvaskit-wasm'
import type { Size } from '../../geometry'

/** A coded piece of a track. Times are microseconds, as codecs count them. */
export interface Packet {
  readonly data: Uint8Array
  /** The same picture's transparency, in videos that have any. */
  readonly alpha?: Uint8Array
  readonly timestamp: number
  readonly duration: number
  readonly isKey: boolean
}

interface Track {
  /** In full, as decoders want it. */
  readonly codec: string
  readonly description: Uint8Array
  /** In the order in which they are decoded. They are views of the file. */
  packets(): Promise<readonly Packet[]>
}

export interface VideoTrack extends Track {
  readonly codedSize: Size
  /** As it is seen, turned. */
  readonly size: Size
  /** Clockwise, from the coded pictures to what is seen: phones film like that. */
  readonly quarterTurns: number
  readonly isHdr: boolean
  /** Set with the first picture that is decoded: what fails later is damaged. */
  isPlayable?: boolean
}

export interface SoundTrack extends Track {
  readonly sampleRate: number
  readonly channels: number
  /** Seconds. */
  readonly duration: number
  readonly language: string
}

/** A file that moves without being a video, such as a GIF. */
export interface PictureLoop {
  readonly size: Size
  /** Seconds. */
  readonly duration: number
  /** Which of its pictures is seen at a time. */
  placeAt(time: number): number
  /** The caller deletes it. */
  imageOf(place: number): Image
  delete(): void
}

export interface Medium {
  /** Seconds at the speed at which it was made. */
  readonly duration: number
  readonly video?: VideoTrack
  readonly loop?: PictureLoop
  readonly sounds: readonly SoundTrack[]
}

export const sizeOfMedium = ({ video, loop }: Medium): Size | undefined => video?.size ?? loop?.size

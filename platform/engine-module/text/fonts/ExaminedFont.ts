import type { FontMetrics } from 'editor-kit/module'
import { Failure } from '../../native/Failure'

export interface ExaminedFont {
  /** The font without the compression of web fonts. */
  readonly bytes: Uint8Array
  readonly metrics: FontMetrics
}

export class UnreadableFont extends Failure {
  constructor() {
    super('A font could not be read: its file is none.')
  }
}

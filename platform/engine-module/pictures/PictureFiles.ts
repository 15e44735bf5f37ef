import type { Size } from '../geometry'
import { asFailure, Failure } from '../native/Failure'
import { mimeTypeOf, type Resources } from '../resources'
import { readPictureSize } from './measure'

export type PictureState =
  | { readonly type: 'Pending'; readonly progress: number }
  | { readonly type: 'Ready'; readonly size: Size; readonly mimeType: string }
  | { readonly type: 'Error'; readonly failure: Failure }

/** Steps in which loading is told. */
const progressStep = 0.1

/** What is known of the picture behind each address, without a single decoded pixel. */
export class PictureFiles {
  private readonly states = new Map<string, PictureState>()
  private readonly settling = new Map<string, Promise<void>>()

  constructor(
    private readonly resources: Resources,
    /** Told of every new state. */
    private readonly onChange: (uri: string) => void,
    /** Somebody waits for the picture with the eyes on its place. */
    private readonly isInSight: (uri: string) => boolean,
  ) {}

  /** Nothing for files that nobody has asked for. */
  peek(uri: string): PictureState | undefined {
    return this.states.get(uri)
  }

  /** How far a picture is. The first question starts its loading. */
  request(uri: string): PictureState {
    const known = this.states.get(uri)
    if (known) return known
    const pending: PictureState = { type: 'Pending', progress: 0 }
    this.states.set(uri, pending)
    this.settling.set(uri, this.load(uri, pending))
    return pending
  }

  /** Ends when the file has been read or has failed. */
  async settled(uri: string): Promise<void> {
    this.request(uri)
    await this.settling.get(uri)
  }

  /** A header may promise a picture that isn't there. */
  fail(uri: string, failure: Failure): void {
    this.set(uri, { type: 'Error', failure })
  }

  /** The next question loads the file afresh. */
  forget(uri: string): void {
    this.states.delete(uri)
    this.settling.delete(uri)
  }

  private async load(uri: string, pending: PictureState): Promise<void> {
    let current = pending
    const report = (state: PictureState) => {
      // Another load may have taken the place of this one.
      if (this.states.get(uri) !== current) return
      current = state
      this.set(uri, state)
    }
    try {
      const bytes = await this.resources.read(uri, {
        isUrgent: () => this.isInSight(uri),
        onProgress: (progress) => {
          if (current.type === 'Pending' && progress >= current.progress + progressStep)
            report({ type: 'Pending', progress })
        },
      })
      const size = readPictureSize(bytes)
      if (!size) throw new Failure('The picture cannot be shown: its file is damaged or holds something else.')
      report({ type: 'Ready', size, mimeType: mimeTypeOf(bytes, uri) })
    } catch (error) {
      report({ type: 'Error', failure: asFailure(error) })
    }
  }

  private set(uri: string, state: PictureState): void {
    this.states.set(uri, state)
    this.onChange(uri)
  }
}

import { asFailure, Failure } from '../native/Failure'
import type { Resources } from './Resources'

/** How far a file is, and what is known of it in the end. */
export type FileState<Facts extends object> =
  | { readonly type: 'Pending'; readonly progress: number }
  | ({ readonly type: 'Ready' } & Facts)
  | { readonly type: 'Error'; readonly failure: Failure }

/** Steps in which loading is told. */
const progressStep = 0.1

/** Files of one kind, such as pictures: each is read once, and everybody who shows it can ask how far it is. */
export class KnownFiles<Facts extends object> {
  private readonly states = new Map<string, FileState<Facts>>()
  private readonly settling = new Map<string, Promise<void>>()

  constructor(
    private readonly resources: Resources,
    /** Finds out what matters, or throws a sentence when the file is of another kind. */
    private readonly examine: (bytes: Uint8Array, uri: string) => Facts | Promise<Facts>,
    /** Told of every new state. */
    private readonly onChange: (uri: string) => void,
    /** Somebody waits for the file with the eyes on its place. */
    private readonly isInSight: (uri: string) => boolean,
  ) {}

  /** Nothing for files that nobody has asked for. */
  peek(uri: string): FileState<Facts> | undefined {
    return this.states.get(uri)
  }

  /** How far a file is. The first question starts its loading. */
  request(uri: string): FileState<Facts> {
    const known = this.states.get(uri)
    if (known) return known
    const pending: FileState<Facts> = { type: 'Pending', progress: 0 }
    this.states.set(uri, pending)
    this.settling.set(uri, this.load(uri, pending))
    return pending
  }

  /** Ends when the file has been read or has failed. */
  async settled(uri: string): Promise<FileState<Facts> | undefined> {
    this.request(uri)
    await this.settling.get(uri)
    return this.peek(uri)
  }

  /** What is known of a file once it has been read. Throws what is wrong with it. */
  async need(uri: string): Promise<Facts> {
    const state = await this.settled(uri)
    if (state?.type === 'Ready') return state
    throw state?.type === 'Error' ? state.failure : new Failure('The file has been taken away.')
  }

  /** A header may promise something that isn't there. */
  fail(uri: string, failure: Failure): void {
    this.set(uri, { type: 'Error', failure })
  }

  /** The next question loads the file afresh. */
  forget(uri: string): void {
    this.states.delete(uri)
    this.settling.delete(uri)
  }

  private async load(uri: string, pending: FileState<Facts>): Promise<void> {
    let current = pending
    const report = (state: FileState<Facts>) => {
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
      report({ type: 'Ready', ...(await this.examine(bytes, uri)) })
    } catch (error) {
      report({ type: 'Error', failure: asFailure(error) })
    }
  }

  private set(uri: string, state: FileState<Facts>): void {
    this.states.set(uri, state)
    this.onChange(uri)
  }
}

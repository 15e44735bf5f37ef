import type { ModuleLink } from '../ModuleLink'

/** Numbers that cross to the module. */
const FetchState = { PENDING: 0, FINISHED: 1, ALLOCATED: 2, ERROR: 3 } as const
type FetchState = (typeof FetchState)[keyof typeof FetchState]

/** One fetch that the module looks at from time to time. */
export class FetchProcess {
  state: FetchState = FetchState.PENDING
  /** Of the final response; -1 before there is one. */
  statusCode = -1
  /** Of the whole resource, as far as the response tells; 0 when it doesn't. */
  totalBytes = 0
  receivedLength = 0
  result: Uint8Array | undefined
  error: unknown
  resultAddress = -1
  resultLength = -1
  private readonly abortController = new AbortController()

  constructor(
    readonly handle: number,
    readonly uri: string,
  ) {}

  get abortSignal(): AbortSignal {
    return this.abortController.signal
  }

  isPending(): boolean {
    return this.state === FetchState.PENDING
  }

  isAllocated(): boolean {
    return this.state === FetchState.ALLOCATED
  }

  /** Only what is still under way can be aborted; it ends in the error state. */
  abort(): boolean {
    if (!this.isPending()) return false
    this.abortController.abort(new Error('Fetch aborted'))
    return true
  }

  finish(result: Uint8Array): void {
    if (!this.isPending()) return
    this.state = FetchState.FINISHED
    this.result = result
    this.totalBytes ||= result.length
  }

  fail(error: unknown): void {
    this.state = FetchState.ERROR
    this.error = error
  }

  /** Puts the complete body into the module's memory, which has it from then on. */
  allocate(link: ModuleLink): boolean {
    if (this.state === FetchState.FINISHED && this.result) {
      const address = link.copyIn(this.result)
      if (address === 0) {
        this.fail(new Error(`No memory for ${this.uri}`))
        return false
      }
      this.resultAddress = address
      this.resultLength = this.result.length
      this.state = FetchState.ALLOCATED
    }
    return this.isAllocated()
  }
}

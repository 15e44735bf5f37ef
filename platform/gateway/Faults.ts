/** The gateway's requests, by the names under which checks let them fail. */
export type RequestName = 'models' | 'schema' | 'upload' | 'put' | 'generate'

export interface FaultOrder {
  /** What requests answer with. */
  readonly status?: number
  /** The one kind of request that does; all of them otherwise. */
  readonly request?: RequestName
  /** Otherwise only the next one. */
  readonly always?: boolean
  /** The next generation begins well and then fails. */
  readonly failed?: boolean
}

/** Failures that checks ask for. A new order takes the place of the last, and an empty one ends them. */
export class Faults {
  private order: FaultOrder = {}

  set(order: FaultOrder): void {
    this.order = order
  }

  /** The status with which this request has to fail, if it has to. */
  statusFor(request: RequestName): number | undefined {
    const { status, always, request: only = request } = this.order
    if (status === undefined || only !== request) return undefined
    if (!always) this.order = { ...this.order, status: undefined }
    return status
  }

  takesGeneration(): boolean {
    const { failed = false, always } = this.order
    if (!always) this.order = { ...this.order, failed: false }
    return failed
  }
}

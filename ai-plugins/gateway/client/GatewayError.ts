export type GatewayOperation = 'schema' | 'upload' | 'generate'

export interface GatewayFailure {
  readonly operation: GatewayOperation
  readonly code: string
  /** The answer's HTTP status; 0 when there was none to use, or when the stream itself told of the failure. */
  readonly status: number
  readonly detail?: string
  /** The outside service that failed behind the gateway, and what it answered. */
  readonly provider?: string
  readonly upstreamStatus?: number
  readonly requestId?: string
}

/** A request that the gateway refused, or that never reached it. */
export class GatewayError extends Error {
  override readonly name = 'GatewayError'
  readonly operation: GatewayOperation
  readonly code: string
  readonly status: number
  readonly provider?: string
  readonly upstreamStatus?: number
  readonly requestId?: string

  constructor({ detail, ...failure }: GatewayFailure) {
    const { operation, code, status, requestId } = failure
    const answer = status || (code === 'network_error' ? 'network' : 'stream')
    super(
      [
        `Gateway ${operation} failed:`,
        `${answer} ${code}`,
        detail && `- ${detail}`,
        requestId && `(request id: ${requestId})`,
      ]
        .filter(Boolean)
        .join(' '),
      { cause: detail },
    )
    this.operation = operation
    this.code = code
    this.status = status
    this.provider = failure.provider
    this.upstreamStatus = failure.upstreamStatus
    this.requestId = requestId
  }
}

/** Also true for an error of another copy of this class, since every kind of generation is a bundle of its own. */
export function isGatewayError(error: unknown): error is GatewayError {
  if (!(error instanceof Error) || error.name !== 'GatewayError') return false
  const { code, status } = error as Partial<GatewayError>
  return typeof code === 'string' && typeof status === 'number'
}

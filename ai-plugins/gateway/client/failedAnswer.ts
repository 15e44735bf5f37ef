/*
 * Turns a refused HTTP answer into a gateway error. The body is read leniently, field by field,
 * and whatever it lacks is filled from the status, so a proxy's HTML page still gives a usable
 * code.
 */
import { isRecord, parsedJson } from 'basics/records'
import { GatewayError, type GatewayFailure, type GatewayOperation } from './GatewayError'

/** Reads why the gateway refused a request. */
export async function failedAnswer(answer: Response, operation: GatewayOperation): Promise<GatewayError> {
  // A body that can't be read counts as an empty one, so the status still gets reported.
  const told = parseGatewayErrorBody(await answer.text().catch(() => ''))
  // The spread comes first so that the fields below it win; an undefined result adds nothing.
  return new GatewayError({
    ...told,
    code: told?.code ?? codeOfStatus(answer.status),
    status: answer.status,
    operation,
    requestId: filled(answer.headers.get('x-request-id')) ?? told?.requestId,
  })
}

const statusCodes: Readonly<Record<number, string>> = {
  400: 'invalid_request',
  401: 'unauthorized',
  402: 'insufficient_credits',
  403: 'provider_not_authorized',
  404: 'model_not_found',
  503: 'provider_unavailable',
  504: 'timeout',
}

/**
 * 502 is not in the table and becomes internal_error, 429 becomes unknown.
 */
const codeOfStatus = (status: number) => statusCodes[status] ?? (status >= 500 ? 'internal_error' : 'unknown')

type ErrorBody = Partial<Omit<GatewayFailure, 'operation' | 'status'>>

/** What the body of a failed answer tells, if it is one of the gateway's own. */
function parseGatewayErrorBody(body: string): ErrorBody | undefined {
  const { error, request_id } = recordOf(parsedJson(body)) ?? {}
  const told = recordOf(error)
  if (!told) return undefined
  return {
    code: textOf(told.code) ?? textOf(told.type),
    detail: textOf(told.message),
    provider: textOf(told.provider),
    upstreamStatus: typeof told.upstream_status === 'number' ? told.upstream_status : undefined,
    requestId: filled(request_id) ?? filled(told.request_id),
  }
}

const recordOf = (value: unknown) => (isRecord(value) ? value : undefined)

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/**
 * Text of blanks alone counts as missing, which lets the next source of an id take over.
 */
const filled = (value: unknown) => textOf(value)?.trim() || undefined

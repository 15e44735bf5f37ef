import type { GenerationInput, InputSchema } from 'ai-plugins/core'
import { messageOf } from 'basics/words'
import { type OutputFilter, readCompletedOutputUrl, readTextDeltas } from './eventStream'
import { failedAnswer } from './failedAnswer'
import { GatewayError, type GatewayOperation } from './GatewayError'
import { TokenKeeper } from './TokenKeeper'

/** What the gateway tells about a model. */
export interface ModelSchema {
  readonly name: string
  /** What the model makes of what, such as `text2image`. */
  readonly capability: string
  /** A JSON schema of the model's input. */
  readonly input_schema: InputSchema
}

interface UploadGrant {
  /** Where the bytes are put. */
  readonly upload_url: string
  /** The address by which a generation's input names the file afterwards. */
  readonly asset_url: string
}

export interface GatewayClient {
  fetchSchema(modelId: string): Promise<ModelSchema>
  upload(file: Blob, mimeType: string): Promise<UploadGrant>
  /** Gives the address of the generated file that the filter chooses. */
  generate(
    modelId: string,
    input: GenerationInput,
    options?: { readonly abortSignal?: AbortSignal; readonly outputFilter?: OutputFilter },
  ): Promise<string>
  /** Gives the whole text so far, each time that it has grown. Nothing is asked of the gateway before the first read. */
  generateStream(
    modelId: string,
    input: GenerationInput,
    options?: { readonly abortSignal?: AbortSignal },
  ): AsyncGenerator<string, string>
}

const defaultTokenLifetimeMs = 300_000

/** The line to the AI gateway at an address, with a token that is asked for when it is needed. */
export function createGatewayClient(
  gatewayUrl: string,
  getToken: () => Promise<string>,
  headers: Readonly<Record<string, string>> = {},
  tokenLifetimeMs: number = defaultTokenLifetimeMs,
): GatewayClient {
  const base = gatewayUrl.replace(/\/$/, '')
  const tokens = new TokenKeeper(getToken, tokenLifetimeMs)

  async function authorized(operation: GatewayOperation, path: string, request: RequestInit): Promise<Response> {
    const ask = async () => {
      const token = await tokens.token()
      const allHeaders = new Headers(request.headers)
      allHeaders.set('Authorization', `Bearer ${token.text}`)
      for (const [name, value] of Object.entries(headers)) allHeaders.set(name, value)
      const answer = await send(operation, `${base}${path}`, { ...request, headers: allHeaders })
      return { answer, token }
    }
    const { answer, token } = await ask()
    if (answer.status !== 401) return successful(answer, operation)
    answer.body?.cancel().catch(() => {})
    tokens.drop(token)
    return successful((await ask()).answer, operation)
  }

  const post = (operation: GatewayOperation, path: string, body: unknown, request: RequestInit = {}) =>
    authorized(operation, path, {
      ...request,
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...request.headers },
      body: JSON.stringify(body),
    })

  const requestGeneration = (modelId: string, input: GenerationInput, signal: AbortSignal | undefined) =>
    post(
      'generate',
      '/v1/responses',
      { model: modelId, ...input },
      { headers: { Accept: 'text/event-stream' }, signal },
    )

  return {
    async fetchSchema(modelId) {
      const path = `/v1/models/schema?model=${encodeURIComponent(modelId)}`
      const answer = await authorized('schema', path, { headers: { Accept: 'application/json' } })
      return answer.json()
    },
    async upload(file, mimeType) {
      const answer = await post('upload', '/v1/uploads', { content_type: mimeType })
      const grant: UploadGrant = await answer.json()
      const request = { method: 'PUT', headers: { 'Content-Type': mimeType }, body: file }
      await successful(await send('upload', grant.upload_url, request), 'upload')
      return grant
    },
    async generate(modelId, input, { abortSignal, outputFilter } = {}) {
      const answer = await requestGeneration(modelId, input, abortSignal)
      return readCompletedOutputUrl(answer, { abortSignal, outputFilter })
    },
    async *generateStream(modelId, input, { abortSignal } = {}) {
      return yield* readTextDeltas(await requestGeneration(modelId, input, abortSignal), abortSignal)
    },
  }
}

async function send(operation: GatewayOperation, address: string, request: RequestInit): Promise<Response> {
  try {
    return await fetch(address, request)
  } catch (error) {
    // A cancelled request fails with the reason of its signal, which need not be an error at all.
    if (request.signal?.aborted || (error instanceof Error && error.name === 'AbortError')) throw error
    const detail = messageOf(error)
    throw new GatewayError({ operation, code: 'network_error', status: 0, detail })
  }
}

async function successful(answer: Response, operation: GatewayOperation): Promise<Response> {
  if (!answer.ok) throw await failedAnswer(answer, operation)
  return answer
}

import { randomUUID } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Faults, type RequestName } from './Faults'
import { GatewayFiles } from './GatewayFiles'
import { GenerationFailure } from './GenerationFailure'
import { listModels, modelOf } from './models'
import { answerJson, readRecord, refuse } from './requests'
import { type MakeElsewhere, streamGeneration } from './streamGeneration'

interface GatewaySurroundings {
  /** Holds the files of this run; whatever an earlier one left there goes. */
  readonly folder: string
  /** Waits as long as this takes at the host's speed. */
  readonly pause: (ms: number) => Promise<void>
  readonly make: MakeElsewhere
  /** Who pays. */
  readonly account: () => { readonly signedIn: boolean; readonly credits?: number | null }
  readonly pay: (credits: number) => Promise<void>
  /** Whether a file can be kept. */
  readonly hasRoom: () => Promise<boolean>
}

interface Route {
  readonly name: RequestName
  readonly needsToken?: boolean
  /** `detail` is the file or the model that the address names. */
  readonly answer: (request: IncomingMessage, response: ServerResponse, detail: string) => Promise<void> | void
}

/** Stands in for the service that generates texts, pictures, films and speech. It makes them itself and asks nobody. */
export class Gateway {
  readonly files: GatewayFiles
  readonly faults = new Faults()

  constructor(private readonly around: GatewaySurroundings) {
    this.files = new GatewayFiles(around.folder)
  }

  /** Answers a request for a path below the gateway's address. Files are there by their paths on the disk. */
  async answer(
    request: IncomingMessage,
    response: ServerResponse,
    path: string,
    query: URLSearchParams,
  ): Promise<void> {
    response.setHeader('Access-Control-Allow-Origin', '*')
    response.setHeader('Cache-Control', 'no-store')
    response.setHeader('x-request-id', randomUUID())
    const [, place, file] = /^(uploads)\/(.*)$/.exec(path) ?? [path, path]
    const route = this.routes[`${request.method} ${place}`]
    if (!route) return refuse(response, 404, 'not_found', 'There is no such request.')
    const status = this.faults.statusFor(route.name)
    if (status !== undefined) return void response.writeHead(status).end()
    const hasToken = /^Bearer \S/.test(request.headers.authorization ?? '')
    const { signedIn, credits } = this.around.account()
    if (!signedIn || (route.needsToken && !hasToken))
      return refuse(response, 401, 'unauthorized', 'Nobody is signed in.')
    if (credits === 0) return refuseForCredits(response)
    try {
      await route.answer(request, response, file ?? query.get('model') ?? '')
    } catch (error) {
      if (!(error instanceof GenerationFailure)) throw error
      refuse(response, error.code === 'model_not_found' ? 404 : 400, error.code, error.message)
    }
  }

  private readonly routes: Readonly<Record<string, Route>> = {
    'GET v1/models': { name: 'models', answer: (_, response) => answerJson(response, listModels()) },
    'GET v1/models/schema': {
      name: 'schema',
      needsToken: true,
      answer: (_, response, id) => {
        const { name, capability, input } = modelOf(id)
        answerJson(response, { name, capability, input_schema: input })
      },
    },
    'POST v1/uploads': {
      name: 'upload',
      answer: async (request, response) => {
        const { content_type: type } = await readRecord(request)
        answerJson(response, this.files.grant(String(type)))
      },
    },
    'PUT uploads': {
      name: 'put',
      answer: async (request, response, file) => {
        response.writeHead((await this.files.take(file, request)) ? 204 : 403).end()
      },
    },
    'POST v1/responses': {
      name: 'generate',
      needsToken: true,
      answer: (request, response) => this.generate(request, response),
    },
  }

  private async generate(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { model: id, ...input } = await readRecord(request)
    const model = modelOf(String(id))
    const { credits } = this.around.account()
    if (typeof credits === 'number' && credits < model.credits) return refuseForCredits(response)
    // Before anything is paid for that could not be kept.
    if (model.makes !== 'text' && !(await this.around.hasRoom()))
      return refuse(response, 507, 'insufficient_storage', 'There is no room for what would be made.')
    await streamGeneration(response, model, input, {
      files: this.files,
      make: this.around.make,
      pause: this.around.pause,
      pay: () => this.around.pay(model.credits),
      fails: this.faults.takesGeneration(),
    })
  }
}

const refuseForCredits = (response: ServerResponse): void =>
  refuse(response, 402, 'insufficient_credits', 'There are not enough credits left.')

import { type GenerationMiddleware, isAsyncIterable, type StreamedOutput } from 'ai-plugins/core'
import { capitalized } from 'basics/words'
import type { BlockId } from 'editor-kit/module'
import { announce } from 'renderer/interface'
import { accountNotices, aiErrorKind } from '../accountNotices'
import { uploadDesignFilesToGateway } from './uploadDesignFiles'
import { whenSettled } from './whenSettled'

/** The design and the window around an editor's generations. */
export interface GenerationHost {
  readonly designId: string
  /** Whether the person agrees to pay. */
  consent(): Promise<boolean>
  notice(text: string): void
  /** Makes a generated file the design's own, and gives its address there. */
  keep(address: string): Promise<string>
  /** The editor is needed until this has come to an end, and the person has decided about the result in these blocks. */
  stayFor(generation: Promise<unknown>, blocks: readonly BlockId[]): void
}

/** What the studio does around every generation, the outermost first. */
export function gatewayMiddlewares(host: GenerationHost): readonly GenerationMiddleware[] {
  let consent: Promise<boolean> | undefined

  const stay: GenerationMiddleware = (input, options, next) => {
    const { engine, blockIds = [] } = options
    const answer = next(input, options)
    host.stayFor(
      answer.then(() => whenSettled(engine, blockIds)),
      blockIds,
    )
    return answer
  }

  const notice: GenerationMiddleware = async (input, options, next) => {
    try {
      const answer = await next(input, options)
      return isAsyncIterable(answer) ? await begun(answer) : answer
    } catch (error) {
      const kind = aiErrorKind(error)
      if (kind) {
        host.notice(accountNotices[kind])
        options.preventDefault()
      }
      throw error
    }
  }

  const askConsent: GenerationMiddleware = async (input, options, next) => {
    consent ??= host.consent()
    if (await consent) return next(input, options)
    consent = undefined
    options.preventDefault()
    throw new DOMException('The generation was cancelled.', 'AbortError')
  }

  /** Whoever listens hears of a failure from the editor. */
  const tell: GenerationMiddleware = async (input, options, next) => {
    announce('Generating…')
    const answer = await next(input, options)
    if (isAsyncIterable(answer)) return readOut(answer)
    if (answer && 'kind' in answer) announce(`${capitalized(answer.kind)} generated`)
    return answer
  }

  const upload: GenerationMiddleware = async (input, options, next) =>
    next(await uploadDesignFilesToGateway(input, host.designId), options)

  const keep: GenerationMiddleware = async (input, options, next) => {
    const result = await next(input, options)
    if (!result || !('url' in result) || typeof result.url !== 'string') return result
    const { thumbnailUrl } = result as { readonly thumbnailUrl?: unknown }
    return {
      ...result,
      ...(typeof thumbnailUrl === 'string' && { thumbnailUrl: await host.keep(thumbnailUrl) }),
      url: await host.keep(result.url),
    }
  }

  return [stay, notice, askConsent, tell, upload, keep]
}

/** A text is asked for only when it is read. Waits for its beginning, so that a refusal is known before anything is written. */
async function begun(text: StreamedOutput): Promise<StreamedOutput | undefined> {
  const first = await text.next()
  // A model that has nothing to say has failed, and is told of as such.
  if (first.done) return undefined
  return (async function* () {
    yield first.value
    return yield* text
  })()
}

async function* readOut(text: StreamedOutput): StreamedOutput {
  const end = yield* text
  announce('Text generated')
  return end
}

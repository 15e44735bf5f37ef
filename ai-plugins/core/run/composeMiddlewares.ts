/*
 * Builds a run by index: each middleware gets as its `next` the run from the following index, and
 * past the last one stands the provider. Disposers gather in a list of that run while it goes on.
 */
import type {
  ChainOptions,
  GenerationInput,
  GenerationMiddleware,
  MiddlewareOptions,
  ProviderAnswer,
} from '../contract'

type ProviderGenerate = (input: GenerationInput, options: ChainOptions) => Promise<ProviderAnswer>

/**
 * After a success the caller has to call `dispose`, because only it knows when a streamed result
 * has been read.
 */
export interface ComposedRun {
  readonly result: ProviderAnswer
  /** Runs what the middlewares have registered for the end, the latest first. */
  readonly dispose: () => Promise<void>
}

/** Puts middlewares around a provider, the first outermost. Each run has its own disposers; one that fails disposes itself. */
export function composeMiddlewares(middlewares: readonly (GenerationMiddleware | null | undefined)[]) {
  // Without the gaps, an index that finds no middleware can only mean the end of the chain.
  const chain = middlewares.filter((middleware) => !!middleware)
  return (generate: ProviderGenerate) =>
    async (input: GenerationInput, options: MiddlewareOptions): Promise<ComposedRun> => {
      const disposers: Parameters<ChainOptions['addDisposer']>[0][] = []
      const addDisposer: ChainOptions['addDisposer'] = (dispose) => void disposers.push(dispose)
      const runFrom =
        (index: number) =>
        async (input: GenerationInput, options: MiddlewareOptions): Promise<ProviderAnswer> => {
          // `addDisposer` is set last at every step, so options that a middleware has rebuilt
          // still lead to this run's list.
          const known = { ...options, addDisposer }
          const middleware = chain[index]
          return middleware ? middleware(input, known, runFrom(index + 1)) : generate(input, known)
        }
      const dispose = async () => {
        // The list is emptied before the first disposer is awaited, so a second call doesn't run
        // them again.
        for (const dispose of disposers.splice(0).reverse()) {
          try {
            await dispose()
          } catch (error) {
            console.error('Error in disposer:', error)
          }
        }
      }
      try {
        return { result: await runFrom(0)(input, options), dispose }
      } catch (error) {
        await dispose()
        throw error
      }
    }
}

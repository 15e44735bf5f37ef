import { type AbortSignalLike, abortError } from '../frame/operations'

/** Each middleware wraps what was there before it, so the latest one runs first and the engine's own step last. */
export function chain<Given extends unknown[], Result, Context extends unknown[]>(
  middlewares: Iterable<
    (...given: [...Given, next: (...given: Given) => Promise<Result>, ...context: Context]) => Promise<Result>
  >,
  innermost: (...given: Given) => Promise<Result>,
  ...context: Context
): (...given: Given) => Promise<Result> {
  let next = innermost
  for (const middleware of middlewares) {
    const inner = next
    next = (...given) => middleware(...given, inner, ...context)
  }
  return next
}

/** The caller hears of an abort at once; what runs here isn't interrupted. */
export function untilAborted<Result>(signal: AbortSignalLike | undefined, run: () => Promise<Result>): Promise<Result> {
  if (signal?.aborted) return Promise.reject(abortError())
  return new Promise((resolve, reject) => {
    const abort = () => reject(abortError())
    const stopListening = () => signal?.removeEventListener?.('abort', abort)
    signal?.addEventListener('abort', abort, { once: true })
    // A throw before the first promise is the chain's failure too.
    Promise.resolve(startNow(run)).then(resolve, reject).finally(stopListening)
  })
}

async function startNow<Result>(run: () => Promise<Result>): Promise<Result> {
  return run()
}

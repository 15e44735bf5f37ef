import { dequal } from 'dequal'
import type { Reaction, TrelvoEngine } from 'editor-kit/engine'
import { useLayoutEffect, useMemo, useReducer } from 'react'

interface EngineSelectorOptions<Result> {
  /** Keeps the earlier result when the new one says the same. */
  readonly equals?: (next: Result, kept: Result | undefined) => boolean
  /** Names the reaction in diagnostics. */
  readonly debugName?: string
}

/** Stands for a reaction while there is no engine: reads are not followed. */
export const inertReaction: Pick<Reaction, 'track' | 'subscribe'> = {
  track: (read) => read(),
  subscribe: () => () => {},
}

/**
 * Reads from the engine while rendering, and renders again when something that was read changes. Without options, a result that is
 * deeply equal to the last one is the last one.
 */
export function useEngineSelector<Engine extends TrelvoEngine | null | undefined, Result>(
  engine: Engine,
  selector: (engine: Engine) => Result,
  options: EngineSelectorOptions<Result> = { equals: dequal },
): Result {
  const { equals, debugName } = options
  const reaction = useMemo(() => engine?.reactor.createReaction(debugName) ?? inertReaction, [engine, debugName])
  const read = useMemo(() => {
    let kept: Result | undefined
    return (select: (engine: Engine) => Result) => {
      const result = reaction.track(() => select(engine))
      if (!equals) return result
      if (!equals(result, kept)) kept = result
      return kept as Result
    }
  }, [engine, reaction, equals])

  const [, renderAgain] = useReducer((count: number) => count + 1, 0)
  useLayoutEffect(() => reaction.subscribe(renderAgain), [reaction])
  return read(selector)
}

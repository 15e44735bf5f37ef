import { useEffect, useState } from 'react'
import { hostMissingMessage } from 'renderer/bridge'
import { acrossAbsences } from './acrossAbsences'

/** Code that the first view does without. */
export interface LaterCode<Module> {
  /** There once it has been fetched, so that a view of it shows without a gap. */
  readonly loaded: Module | undefined
  fetch(): Promise<Module>
}

/** Fetched once, and again after that failed. */
export function laterCode<Module>(load: () => Promise<Module>, failure = hostMissingMessage): LaterCode<Module> {
  let loaded: Module | undefined
  let loading: Promise<Module> | undefined
  return {
    get loaded() {
      return loaded
    },
    fetch() {
      loading ??= acrossAbsences(load).then(
        (module) => {
          loaded = module
          return module
        },
        (cause) => {
          loading = undefined
          throw new Error(failure, { cause })
        },
      )
      return loading
    },
  }
}

/**
 * The module as soon as it has come; a failure goes to the error boundary. `lazy` and `use` would hold it back for another
 * moment, lest something flickers.
 */
export function useLaterCode<Module>(code: LaterCode<Module>): Module | undefined {
  const [module, setModule] = useState(() => code.loaded)
  useEffect(() => {
    if (module) return
    code.fetch().then(
      (fetched) => setModule(() => fetched),
      (error) =>
        setModule(() => {
          throw error
        }),
    )
  }, [code, module])
  return module
}

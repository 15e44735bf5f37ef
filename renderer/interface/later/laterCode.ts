import { messageOf } from 'basics/words'
import { invoke } from 'renderer/bridge'
import { acrossAbsences } from './acrossAbsences'

/** Code that the first view does without. */
export interface LaterCode<Module> {
  /** There once it has been fetched, so that a view of it shows without a gap. */
  readonly loaded: Module | undefined
  fetch(): Promise<Module>
}

const missingMessage = 'Brisel may have been updated. Reload this window to go on.'

/** Fetched once, and again after that failed. */
export function laterCode<Module>(load: () => Promise<Module>): LaterCode<Module> {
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
        async (cause) => {
          loading = undefined
          throw new Error(await invoke('snapshot').then(() => missingMessage, messageOf), { cause })
        },
      )
      return loading
    },
  }
}

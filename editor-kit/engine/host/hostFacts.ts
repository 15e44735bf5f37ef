import type { LocalFiles } from './localFiles'
import type { ModuleLink } from './ModuleLink'

/** The window's local storage, where it has one that may be touched. */
function localStorageOf(): Storage | undefined {
  try {
    return globalThis.window?.localStorage ?? undefined
  } catch {
    return undefined
  }
}

function hostName(): string {
  try {
    const { hostname, origin } = globalThis.location
    if (hostname) return hostname
    return origin && origin !== 'null' ? new URL(origin).hostname : ''
  } catch {
    return ''
  }
}

/** What the module may know about where it runs, and the few texts that it keeps there. */
export function hostFactEntries(link: ModuleLink, localFiles: LocalFiles | undefined) {
  return {
    importLocalStorageAvailable: () => typeof localStorageOf()?.getItem === 'function',
    importLocalStorageGet(key: number) {
      const value = localStorageOf()?.getItem(link.text(key))
      return value === null || value === undefined ? 0 : link.newText(value)
    },
    importLocalStorageSet(key: number, value: number) {
      try {
        localStorageOf()?.setItem(link.text(key), link.text(value))
      } catch {
        // A full storage must not break off the update that writes to it.
      }
    },
    importLocalStorageRemove: (key: number) => localStorageOf()?.removeItem(link.text(key)),
    importHostName: () => link.newText(hostName()),
    importHasLocalFiles: () => (localFiles ? 1 : 0),
    importTempDirectory: () => link.newText(localFiles?.os.tmpdir() ?? ''),
    importForceWebGL1: () => link.module.ozm_settings_forceWebGL1,
  }
}

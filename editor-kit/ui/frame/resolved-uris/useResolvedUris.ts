import { messageOf } from 'basics/words'
import type { TrelvoEngine } from 'editor-kit/engine'
import { type EngineFacade, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEffect, useState } from 'react'

/** Empty where there is no such place, which the log is told. */
async function resolveUri(facade: EngineFacade, uri: string): Promise<string> {
  try {
    return await facade.engine.editor.getAbsoluteURI(uri)
  } catch (error) {
    facade.log(`URI resolution failed for "${uri}": ${messageOf(error)}`, 'Warning')
    return ''
  }
}

const none: ReadonlyMap<string, string> = new Map()

/** The absolute address of each, once all are known; empty for those without one. */
export function useResolvedUris(uris: readonly string[]): ReadonlyMap<string, string> {
  const facade = useEngineFacade()
  const [resolved, setResolved] = useState(none)
  const wanted = JSON.stringify(uris)
  useEffect(() => {
    let isWanted = true
    const addresses: readonly string[] = JSON.parse(wanted)
    setResolved(none)
    Promise.all(addresses.map(async (uri) => [uri, await resolveUri(facade, uri)] as const)).then((entries) => {
      if (isWanted) setResolved(new Map(entries))
    })
    return () => {
      isWanted = false
    }
  }, [facade, wanted])
  return resolved
}

const known = new WeakMap<TrelvoEngine, Map<string, string>>()

/** The absolute address of one thing, at once if it has been asked for before: parts of long lists come and go as one scrolls. */
export function useResolvedUri(uri: string | undefined): string | undefined {
  const facade = useEngineFacade()
  const { engine } = facade
  const [found, setFound] = useState<{ readonly uri: string; readonly address: string }>()
  useEffect(() => {
    const addresses = known.get(engine) ?? new Map<string, string>()
    known.set(engine, addresses)
    if (!uri || addresses.has(uri)) return
    let isWanted = true
    resolveUri(facade, uri).then((address) => {
      if (address) addresses.set(uri, address)
      if (isWanted) setFound({ uri, address })
    })
    return () => {
      isWanted = false
    }
  }, [engine, facade, uri])
  if (!uri) return uri
  return known.get(engine)?.get(uri) ?? (found?.uri === uri ? found.address : undefined)
}

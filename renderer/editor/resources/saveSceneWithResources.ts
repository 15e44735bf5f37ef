import type { TrelvoEngine } from 'editor-kit'
import { isEngineResource, resourceToDataUrl } from './resourceToDataUrl'

/** Keeps a resource, given as a data address, and answers the address under which a later load finds it. */
export type StoreResource = (dataUrl: string) => Promise<string>

type Engine = Pick<TrelvoEngine, 'editor' | 'scene'>

const durableSchemes = ['https', 'brisel', 'workspace']
const kitFont = /^bundle:\/\/zv\.zelvan\.trelvo\/fonts\/[^/]+\.(?:otf|ttf|woff2?)(?:[?#]|$)/

/** The scene as text in which every picture, font and clip has an address that outlives this window. */
export async function saveSceneWithResources(engine: Engine, store?: StoreResource): Promise<string> {
  const answers = new Map<string, Promise<string>>()
  let reject: (error: unknown) => void
  const failure = new Promise<never>((_, fail) => {
    reject = fail
  })
  const persist = async (address: string) => {
    if (kitFont.test(address)) return address
    const answer = answers.get(address) ?? embedEngineResource(engine, address, store)
    answers.set(address, answer)
    try {
      return await answer
    } catch (error) {
      // The engine gets the old address, so that its own work ends; the save has failed by then.
      reject(error)
      return address
    }
  }
  const text = engine.scene.saveToString({
    allowedResourceSchemes: store ? durableSchemes : [...durableSchemes, 'data'],
    onDisallowedResourceScheme: persist,
  })
  return Promise.race([text, failure])
}

/** Reads a resource of the engine, and keeps it where a store is given. */
export async function embedEngineResource(
  { editor }: Pick<Engine, 'editor'>,
  address: string,
  store?: StoreResource,
): Promise<string> {
  const [content, fragment] = splitFragment(address)
  const dataUrl = address.startsWith('data:')
    ? address
    : await resourceToDataUrl(
        address,
        editor.getResourceData,
        isEngineResource(address) ? await mimeTypeOf(editor, address) : undefined,
      )
  // A variable font's axes stand in the fragment.
  const whole = fragment && content && !dataUrl.includes('#') ? dataUrl + fragment : dataUrl
  return store ? store(whole) : whole
}

async function mimeTypeOf(editor: TrelvoEngine['editor'], address: string): Promise<string | undefined> {
  try {
    return await editor.getMimeType(address)
  } catch {
    return undefined
  }
}

function splitFragment(address: string): readonly [string, string] {
  const at = address.indexOf('#')
  return at < 0 ? [address, ''] : [address.slice(0, at), address.slice(at)]
}

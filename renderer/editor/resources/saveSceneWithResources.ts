import type { TrelvoEngine } from 'editor-kit'
import { readDurably, type WholeDesign } from './readDurably'
import { isEngineResource, readResource, resourceToDataUrl } from './resourceToDataUrl'

/** Keeps a resource, given as a data address or a file, and answers the address under which a later load finds it. */
export type StoreResource = (resource: string | File) => Promise<string>

type Engine = Pick<TrelvoEngine, 'editor' | 'scene'>

const durableSchemes = ['https', 'brisel', 'workspace']
const kitFont = /^bundle:\/\/zv\.zelvan\.trelvo\/fonts\/[^/]+\.(?:otf|ttf|woff2?)(?:[?#]|$)/

/** The scene as text in which every picture, font and clip has an address that outlives this window. */
export function saveSceneWithResources(
  engine: Engine,
  store?: StoreResource,
  whole: WholeDesign = (read) => read(),
): Promise<string> {
  const { editor, scene } = engine
  const allowedResourceSchemes = store ? durableSchemes : [...durableSchemes, 'data']
  const addressOf = (address: string) => (kitFont.test(address) ? address : store && storedAddress(editor, address))
  return readDurably(
    (durable) =>
      whole(() =>
        scene.saveToString({
          allowedResourceSchemes,
          onDisallowedResourceScheme: (address) => addressOf(address) ?? durable(address),
        }),
      ),
    (address) => makeDurable(editor, address, store),
  )
}

/** Reads a resource of the engine, and keeps it where a store is given. One whose kind the engine can't tell goes by its name. */
export async function embedEngineResource(
  { editor }: Pick<Engine, 'editor'>,
  address: string,
  store?: StoreResource,
): Promise<string> {
  return embed(editor, address, await editor.getMimeType(address).catch(() => undefined), store)
}

async function makeDurable(editor: Engine['editor'], address: string, store?: StoreResource): Promise<string> {
  const [file, fragment] = parted(address)
  const mimeType = isEngineResource(file) ? await editor.getMimeType(file) : undefined
  return (await embed(editor, file, mimeType, store)) + fragment
}

async function embed(
  editor: Engine['editor'],
  address: string,
  mimeType: string | undefined,
  store?: StoreResource,
): Promise<string> {
  const isText = address.startsWith('data:')
  if (!store) return isText ? address : resourceToDataUrl(address, editor, mimeType)
  const keep = async () => store(isText ? address : await readResource(address, editor, mimeType))
  return canChange(address) ? keep() : storeOnce(editor, address, keep)
}

/** A fragment is no part of the file's own address, but has to stay: the axes of a variable font stand there. */
function parted(address: string): readonly [file: string, fragment: string] {
  // The text of a drawing may have colours.
  if (address.startsWith('data:')) return [address, '']
  const [file = ''] = address.split('#', 1)
  return [file, address.slice(file.length)]
}

/** Only what is written into the engine's memory can be something else at the next save. */
const canChange = (address: string) => address.startsWith('buffer:')

/** Where the files that an editor shows are kept already, or will be. Pictures and films take long to store. */
const stored = new WeakMap<Engine['editor'], Map<string, string | Promise<string>>>()

/** Has everything stored again with the next save, for what may be gone. */
export const forgetStored = (editor: Engine['editor']): unknown => stored.delete(editor)

function storedAddress(editor: Engine['editor'], address: string): string | undefined {
  const [file, fragment] = parted(address)
  const answer = stored.get(editor)?.get(file)
  return typeof answer === 'string' ? answer + fragment : undefined
}

async function storeOnce(editor: Engine['editor'], address: string, keep: () => Promise<string>): Promise<string> {
  const known = stored.get(editor) ?? new Map<string, string | Promise<string>>()
  stored.set(editor, known)
  const answer = known.get(address) ?? keep()
  known.set(address, answer)
  try {
    const kept = await answer
    known.set(address, kept)
    return kept
  } catch (error) {
    known.delete(address)
    throw error
  }
}

/*
 * Rebuilds a URI resolver from its source text and sets it on the export engine. A text that gives
 * no function leaves the engine's default in place, and a resolver that throws or rejects is
 * replaced by the default for that one URI, each time with a warning.
 */
import type { EditorAPI, Logger } from 'editor-kit/api'
import type { ExportWorkerOptions } from '../messages'

const mustStandAlone = 'Make sure the URI resolver function does not reference any external variables.'
const withDefault = 'Exports will use the default URI resolver.'

type Resolver = (uri: string, defaultURIResolver: (uri: string) => string) => string | Promise<string>

/** Lets the export engine find resources as the window's engine does, by the source text of that engine's resolver. */
export async function reviveUriResolver(
  editor: EditorAPI,
  { uriResolver, uriResolverAsync }: ExportWorkerOptions,
  logger: Logger,
): Promise<void> {
  // The asynchronous resolver wins when both are given.
  const source = uriResolverAsync ?? uriResolver
  if (source === undefined) return
  const resolver = await evaluate(source, logger)
  if (!resolver) return
  editor.setURIResolverAsync((uri, defaultResolver) => {
    const giveUp = (problem: string, error: unknown) => {
      logger(`${problem} ${error}. ${mustStandAlone} Falling back to default URI resolver.`, 'Warning')
      return defaultResolver(uri)
    }
    try {
      const resolved = resolver(uri, defaultResolver)
      if (!(resolved instanceof Promise)) return resolved
      // The surrounding `try` catches only what is thrown at once; a promise that rejects later
      // needs this handler.
      return resolved.catch((error) => giveUp('Error during async URI resolution in export worker:', error))
    } catch (error) {
      return giveUp('Error during URI resolution in export worker:', error)
    }
  })
}

/** As a module of its own: the page's policy allows those, but no evaluation of text. */
async function evaluate(source: string, logger: Logger): Promise<Resolver | undefined> {
  // The parentheses make the text an expression, so an arrow function and a `function` alike
  // become the default export.
  const address = URL.createObjectURL(new Blob([`export default (${source})`], { type: 'text/javascript' }))
  try {
    const { default: value } = (await import(/* @vite-ignore */ address)) as { default: unknown }
    if (typeof value === 'function') return value as Resolver
    logger(`URI resolver deserialised to ${typeof value}, expected function. ${withDefault}`, 'Warning')
  } catch (error) {
    const text = `Failed to deserialise URI resolver in export worker: ${error}. ${mustStandAlone} ${withDefault}`
    logger(text, 'Warning')
  } finally {
    // Runs once the import has settled, whichever way it went; the loaded function stays usable
    // without its address.
    URL.revokeObjectURL(address)
  }
  return undefined
}

/*
 * Gathers the distinct sizes of a configuration: its artboards, or its page when it has none, then
 * the safe-zone formats, in the order in which each size first turns up.
 */
import type { EditorConfig, PageSize } from '../setups/EditorConfig'

/** The page sizes that a configuration speaks of, each once. */
export function configFormats({
  artboards = [],
  page,
  safeZones,
}: Pick<EditorConfig, 'artboards' | 'page' | 'safeZones'>): readonly PageSize[] {
  const sizes = [...(artboards.length > 0 ? artboards : [page]), ...(safeZones?.formats ?? [])]
  const formats = new Map<string, PageSize>()
  for (const { width, height } of sizes) {
    const name = `${width}x${height}`
    if (!formats.has(name)) formats.set(name, { width, height })
  }
  return [...formats.values()]
}

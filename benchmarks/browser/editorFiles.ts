import { staticFiles } from '../../platform/static-files'
import { kitStyleSheets } from '../../tools/kit-styles/kitStyles'

/** All that an editor with its engine loads by address, to lie beside the page. */
export async function editorFiles(): Promise<Record<string, string | Uint8Array>> {
  const files: Record<string, string | Uint8Array> = {}
  for (const file of [...staticFiles, ...kitStyleSheets]) {
    if ('from' in file) files[file.address] = file.from
    else if ('make' in file) files[file.address] = await file.make()
  }
  return files
}

import { kitStyleSheets } from '../../tools/kit-styles/kitStyles'
import { withPage } from './runInPage'

/** As `runInPage`, for parts of the editor's interface: with the kit's style sheets beside the page. */
export async function runWithKit<Answer>(entry: string): Promise<Answer> {
  const sheets: Record<string, Uint8Array> = {}
  for (const sheet of kitStyleSheets) if ('make' in sheet) sheets[sheet.address] = await sheet.make()
  return withPage(entry, (page) => page.evaluate<Answer>('benchmark()'), sheets)
}

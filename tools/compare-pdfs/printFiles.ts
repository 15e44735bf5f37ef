/*
 * Exports one scene as two PDFs, one for each kind in `standards`, and converts them into print
 * files of the standards listed there. A print file is checked by `check_pdfx`, written to disk
 * and then read by Ghostscript through `answerOf`. What these say, and what goes wrong on the way,
 * ends up in one list of texts that begin with the standard's name.
 */
import { writeFile } from 'node:fs/promises'
import { messageOf } from 'basics/words'
import type { TrelvoEngine } from 'editor-kit'
import { sceneOf } from 'editor-kit/engine'
import initialize, { check_pdfx, convert_pdfx } from 'platform/pdf-converter'
import { answerOf } from './programs'

initialize(new WebAssembly.Module(Uint8Array.of(0, 0x61, 0x73, 0x6d, 1, 0, 0, 0)))

/** Those that know no transparency get the same pages, which are flattened for them. */
const standards = { flat: ['PDF/X-1a', 'PDF/X-3'], layered: ['PDF/X-4'] } as const

/** Makes a scene's print files of every standard, and tells what our own check and another program say against them. */
export async function complaintsOf({ block, scene }: TrelvoEngine, path: string): Promise<readonly string[]> {
  const complaints: string[] = []
  for (const [kind, names] of Object.entries(standards)) {
    const pdf = await block.export(sceneOf({ scene }), {
      mimeType: 'application/pdf',
      exportPdfWithDeviceCMYK: true,
      exportPdfWithHighCompatibility: kind === 'flat',
    })
    const bytes = new Uint8Array(await pdf.arrayBuffer())
    for (const outputStandard of names)
      try {
        // An error in here costs only this standard: it becomes a complaint and the loop goes on,
        // whereas a failed export rejects the whole call.
        const printed = convert_pdfx(bytes, JSON.stringify({ outputStandard, outputProfile: 'fogra39' }))
        const violations: readonly { readonly message: string }[] = JSON.parse(check_pdfx(printed, outputStandard))
        // Without its slash the name adds no folder to the path: `PDF/X-4` becomes `PDFX-4`.
        const file = `${path} ${outputStandard.replace('/', '')}.pdf`
        await writeFile(file, printed)
        const reading = ['-dSAFER', '-dBATCH', '-dNOPAUSE', '-dQUIET', '-dPDFSTOPONWARNING', '-sDEVICE=nullpage']
        const said = [...violations.map(({ message }) => message), await answerOf('gs', [...reading, file])]
        // A silent program answers with an empty text and a missing one with undefined; neither
        // becomes a complaint.
        complaints.push(...said.flatMap((text) => (text ? `${outputStandard}: ${text}` : [])))
      } catch (error) {
        complaints.push(`${outputStandard}: ${messageOf(error)}`)
      }
  }
  return complaints
}

import { writeFile } from 'node:fs/promises'
import type { TrelvoEngine } from 'editor-kit'
import initialize, { check_pdfx, convert_pdfx } from 'platform/pdf-converter'
import { answerOf } from './programs'

initialize(new WebAssembly.Module(Uint8Array.of(0, 0x61, 0x73, 0x6d, 1, 0, 0, 0)))

/** Makes a scene's print files of every standard, and tells what our own check and another program say against them. */
export async function complaintsOf({ block, scene }: TrelvoEngine, path: string): Promise<readonly string[]> {
  const complaints: string[] = []
  for (const outputStandard of ['PDF/X-1a', 'PDF/X-3', 'PDF/X-4']) {
    const name = outputStandard.replace('/', '')
    try {
      const pdf = await block.export(scene.get()!, {
        mimeType: 'application/pdf',
        exportPdfWithDeviceCMYK: true,
        exportPdfWithHighCompatibility: outputStandard !== 'PDF/X-4',
      })
      const options = JSON.stringify({ outputStandard, outputProfile: 'fogra39' })
      const printed = convert_pdfx(new Uint8Array(await pdf.arrayBuffer()), options)
      const violations: readonly { readonly message: string }[] = JSON.parse(check_pdfx(printed, outputStandard))
      complaints.push(...violations.map(({ message }) => `${name}: ${message}`))
      await writeFile(`${path} ${name}.pdf`, printed)
      const reading = ['-dSAFER', '-dBATCH', '-dNOPAUSE', '-dQUIET', '-dPDFSTOPONWARNING', '-sDEVICE=nullpage']
      const answer = await answerOf('gs', [...reading, `${path} ${name}.pdf`])
      if (answer) complaints.push(`${name}: ${answer}`)
    } catch (error) {
      complaints.push(`${name}: ${error instanceof Error ? error.message : error}`)
    }
  }
  return complaints
}

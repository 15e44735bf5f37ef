/*
 * Takes the chosen subjects one by one, each in an engine of its own, and writes its PDF, its text
 * and a picture of each page to the output folder. Every program that answers draws the same pages
 * from the PDF, and the place where its picture differs most from the canvas's becomes a finding.
 * At the end the findings above the threshold are listed, greatest first, and the top ones are
 * painted side by side.
 */
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'
import { type ImageExportOptions, sceneOf, TrelvoEngine } from 'editor-kit'
import { type Subject, sampleDesigns } from './designs'
import { greatestDifference, type Pair, readPicture, showPairs } from './pictures'
import { complaintsOf } from './printFiles'
import { answerOf, programs } from './programs'
import { sheets } from './sheets'

// Exports all sample designs and sheets of everything else as PDFs, has the programs that are installed here draw them, and shows
// where they differ from the canvas's own pictures: npm run script -- tools/compare-pdfs/compare.ts FOLDER [WORD OF A NAME]

const [folder = '.brisel/pdfs', word = ''] = process.argv.slice(2)
/**
 * npm runs scripts in the project's root and leaves the caller's folder in INIT_CWD, so a relative
 * folder means what the caller typed.
 */
const out = resolve(process.env.INIT_CWD ?? '.', folder)

/** Pixels along the longer side of what is compared. */
const longerSide = 1400
/** Nobody sees less. */
const seen = 16
const mostShown = 24

interface Finding extends Pair {
  readonly line: string
}

async function compare({ fineness = 1, name, open }: Subject): Promise<readonly Finding[]> {
  const engine = await TrelvoEngine.init()
  // Keeps the engine updating while the work below waits. It is stopped before the engine is
  // disposed, so that no tick meets a disposed one.
  const updates = setInterval(() => engine.editor._update(), 10)
  try {
    await open(engine)
    const { scene } = engine
    const start = performance.now()
    const pdf = join(out, `${name}.pdf`)
    const bytes = await exported(engine, sceneOf(engine), { mimeType: 'application/pdf' })
    const time = Math.round(performance.now() - start)
    await writeFile(pdf, bytes)
    console.log(`${name}: ${scene.getPages().length} pages, ${Math.round(bytes.length / 1024)} KB in ${time} ms`)
    // The first two lines are the table's head. In the others the first yes or no before the
    // object's two numbers tells whether the font is embedded.
    const fonts = (await answerOf('pdffonts', [pdf]))?.split('\n').slice(2) ?? []
    for (const font of fonts)
      if (font && !/ yes +(yes|no) +(yes|no) +\d+ +\d+$/.test(font)) console.log(`  not embedded: ${font}`)
    await answerOf('pdftotext', ['-layout', pdf, join(out, `${name}.txt`)])
    for (const complaint of await complaintsOf(engine, join(out, name))) console.log(`  ${complaint}`)
    const found: Finding[] = []
    for (const [index, page] of scene.getPages().entries()) {
      const size = { targetWidth: longerSide * fineness, targetHeight: longerSide * fineness }
      const png = await exported(engine, page, { mimeType: 'image/png', ...size })
      await writeFile(join(out, `${name} ${index + 1}.png`), png)
      // Brings a finer drawing back to the common size: with a fineness of 2 it is made for 2800
      // pixels and halved to 1400. The programs are then asked for exactly these pixels, so both
      // pictures match in size.
      const own = readPicture(png, 1 / fineness)
      for (const [program, parametersFor] of Object.entries(programs)) {
        const file = join(out, `${name} ${index + 1} ${program}.png`)
        const pixels = { width: own.width(), height: own.height() }
        // Without an answer there is no picture to read, and the next program has its turn.
        if ((await answerOf(program, parametersFor(pdf, index + 1, pixels, file))) === undefined) continue
        const theirs = readPicture(await readFile(file))
        const at = greatestDifference(own, theirs)
        const line = `${at.amount.toFixed(1).padStart(5)}  ${name}, page ${index + 1}, ${program}, at ${at.x} ${at.y}`
        found.push({ at, line, pictures: [own, theirs] })
      }
    }
    return found
  } finally {
    clearInterval(updates)
    engine.dispose()
  }
}

async function exported({ block }: TrelvoEngine, id: number, options: ImageExportOptions): Promise<Uint8Array> {
  return new Uint8Array(await (await block.export(id, options)).arrayBuffer())
}

await mkdir(out, { recursive: true })
const found: Finding[] = []
for (const subject of [...(await sampleDesigns(join(out, 'data'))), ...sheets])
  if (subject.name.toLowerCase().includes(word.toLowerCase())) found.push(...(await compare(subject)))
/**
 * An amount of exactly 16 still counts as unseen.
 */
const greatest = found.filter(({ at }) => at.amount > seen).sort((one, other) => other.at.amount - one.at.amount)
console.log(
  `\nDifferences, of 255. The first ${mostShown} are shown in differences.png, the canvas's own picture on the left:`,
)
for (const { line } of greatest) console.log(line)
await writeFile(join(out, 'differences.png'), showPairs(greatest.slice(0, mostShown)))
// Ends the process even if something still holds it open, and with success however great the
// differences are.
process.exit(0)

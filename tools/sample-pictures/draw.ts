/**
 * Makes the pictures anew that lie beside the page and furnish new designs: npm run script -- tools/sample-pictures/draw.ts
 */
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { initWasm, Resvg } from '@resvg/resvg-wasm'
import { cloths, samplesFolder, shirt, shirtSides } from 'platform/content'
import { paintPicture } from 'platform/host/design'
import { projectRoot } from '../typescript/areas.mjs'
import { leaves } from './leaves'
import { palettePng } from './palettePng'
import { phones } from './phones'

const folder = join(projectRoot, samplesFolder)
/** For designs that begin with a photograph. */
const photo = {
  motif: 'vessels',
  palette: { name: 'garden', ground: '#dfe5dc', ink: '#28443a', accent: '#d9743e', second: '#7fa08c', soft: '#f4ece0' },
  seed: 11,
  ratio: 1600 / 1067,
  longerSide: 1600,
} as const

async function write(name: string, content: string | Uint8Array): Promise<void> {
  const file = join(folder, name)
  await mkdir(dirname(file), { recursive: true })
  await writeFile(file, content)
}

// Resvg runs as WebAssembly and can't draw before this has finished.
await initWasm(readFile(fileURLToPath(import.meta.resolve('@resvg/resvg-wasm/index_bg.wasm'))))
// Clears out pictures that are no longer made, so nothing made by hand can be kept in this folder.
// `force` lets a run pass when the folder doesn't exist yet.
await rm(folder, { recursive: true, force: true })
// Both records share one set of names: a key in `phones` would replace the same key in `leaves`.
for (const [name, drawing] of Object.entries({ ...leaves, ...phones })) await write(`${name}.svg`, drawing)
await write('sample-photo.png', await paintPicture(photo))
// Each side gives one SVG in white and a PNG for every cloth, white among them. `render` returns
// the size and the premultiplied pixels that `palettePng` takes.
for (const side of shirtSides) {
  await write(`shirt-${side}.svg`, shirt(side, cloths.white!))
  for (const [color, cloth] of Object.entries(cloths))
    await write(`apparel/${color}_${side}.png`, palettePng(new Resvg(shirt(side, cloth)).render()))
}

/**
 * Paints anew what people choose AI's apps and styles by: npm run script -- tools/ai-pictures/draw.ts
 */
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import CanvasKitInit from 'canvaskit-wasm/full'
import { projectRoot } from '../typescript/areas.mjs'
import { cards } from './cards'
import { paint } from './paint'
import { styles } from './styles'

async function write(name: string, content: string | Uint8Array): Promise<void> {
  const file = join(projectRoot, 'ai-plugins', name)
  // `writeFile` doesn't create folders; with `recursive`, one that already exists is no error.
  await mkdir(dirname(file), { recursive: true })
  await writeFile(file, content)
}

const kit = await CanvasKitInit()
// 512 by 128 makes `p.x` run from 0 to 4, which the card shaders count on. A shader that doesn't
// compile throws and ends the run, leaving the pictures written before it.
for (const [name, shade] of Object.entries(cards))
  await write(`plugins/apps/cards/${name}.png`, paint(kit, { width: 512, height: 128, format: 'PNG', shade }))
const thumbnails = 'gateway/style-transfer/thumbnails'
// Square, so `p.x` and `p.y` both run from 0 to 1, as in the motif.
for (const [name, shade] of Object.entries(styles))
  await write(`${thumbnails}/${name}.jpeg`, paint(kit, { width: 256, height: 256, format: 'JPEG', shade }))
// Has no entry in `styles`, so it is written directly as a vector.
await write(
  `${thumbnails}/None.svg`,
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">
  <rect width="256" height="256" fill="#e9e8ee"/>
  <circle cx="128" cy="128" r="52" fill="none" stroke="#8d8a99" stroke-width="12"/>
  <path d="M92 164 164 92" stroke="#8d8a99" stroke-width="12"/>
</svg>
`,
)

/*
 * Paints the listed pictures one after another and writes them to the folder above this script,
 * wherever it is started from.
 */
import { writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import CanvasKitInit from 'canvaskit-wasm/bin/full/canvaskit.js'
import { paint } from './paint'
import { paintings } from './paintings'

// Paints every picture of the intro anew: npm run script -- renderer/first-run/intro/pictures/painting/paintPictures.ts

const canvasKit = await CanvasKitInit()
for (const painting of paintings) {
  // 'raked sand' becomes ../raked-sand.jpg; only the first space is replaced.
  const file = `../${painting.name.replace(' ', '-')}.${painting.format === 'jpeg' ? 'jpg' : 'png'}`
  await writeFile(fileURLToPath(new URL(file, import.meta.url)), paint(canvasKit, painting))
}

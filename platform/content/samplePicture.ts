import { existsSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { samplesFolder } from './servedContent'

/** Where a picture lies that furnishes new designs. A built host stands deeper in the checkout than its sources. */
export function samplePicture(name: string): string {
  let folder = dirname(fileURLToPath(import.meta.url))
  while (!existsSync(join(folder, samplesFolder))) {
    if (folder === dirname(folder)) throw new Error(`The pictures of ${samplesFolder} are missing.`)
    folder = dirname(folder)
  }
  return join(folder, samplesFolder, name)
}

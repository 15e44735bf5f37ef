import { existsSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { Refusal } from './refusal'

/** Runs a TypeScript file, wherever it lies, with the project's import paths and packages. */
export async function run([file, ...args]: string[]): Promise<void> {
  if (!file) throw new Refusal('Name the file to run: npm run script -- FILE.ts.')
  const path = resolve(process.env.INIT_CWD ?? process.cwd(), file)
  if (!existsSync(path)) throw new Refusal(`There is no file ${file}.`)
  process.argv = [process.execPath, path, ...args]
  await import(pathToFileURL(path).href)
}

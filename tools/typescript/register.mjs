// Lets this Node process import the project's TypeScript, with its import paths, from any folder.
import { register } from 'node:module'

process.setSourceMapsEnabled(true)
register('./hooks.mjs', import.meta.url)

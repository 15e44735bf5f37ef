// The one entry of every command: it installs what is missing, then hands over to the command's TypeScript file.
import { pathToFileURL } from 'node:url'
import { installPackages } from './install.mjs'

const commands = ['start', 'dev', 'test', 'bench', 'script', 'kit']
const [command, ...args] = process.argv.slice(2)
if (!commands.includes(command)) {
  console.error(`Unknown command: ${command}. Known ones are ${commands.join(', ')}.`)
  process.exit(1)
}

try {
  await installPackages()
  await import('./typescript/register.mjs')
  const { run } = await import(pathToFileURL(new URL(`./${command}.ts`, import.meta.url).pathname).href)
  await run(args)
} catch (error) {
  // A refusal is one sentence for the person; only an unexpected failure of the tools themselves shows where it came from.
  console.error(error?.name === 'Refusal' || !error?.stack ? (error?.message ?? String(error)) : error.stack)
  process.exit(1)
}

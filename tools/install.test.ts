/*
 * Runs the real installer in a throwaway checkout, where a shell script stands in for npm. The
 * test lays out a lock file, a lock left behind and the script, then starts three processes that
 * compete for the one lock.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { chmod, copyFile, mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { projectRoot } from './typescript/areas.mjs'

test('of commands that start at once one installs, also where an earlier one was stopped in the middle', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'brisel-install-'))
  onTestFinished(() => rm(folder, { recursive: true, force: true }))
  for (const name of ['tools', '.brisel', 'bin']) await mkdir(join(folder, name))
  await copyFile(join(projectRoot, 'tools/install.mjs'), join(folder, 'tools/install.mjs'))
  const packages = JSON.stringify({ packages: { 'node_modules/one': { version: '1.0.0' } } })
  await writeFile(join(folder, 'package-lock.json'), packages)
  // Its number is that of a program that runs.
  await writeFile(join(folder, '.brisel/installer'), String(process.pid))
  // Notes how it was called, and takes a second so that the other commands meet a held lock. The
  // copied lock file is what isInstalled then compares.
  const npm = 'echo "$1" >> installs; sleep 1; mkdir node_modules; cp package-lock.json node_modules/.package-lock.json'
  await writeFile(join(folder, 'bin/npm'), `#!/bin/sh\n${npm}\n`)
  await chmod(join(folder, 'bin/npm'), 0o700)

  const script = "import { installPackages } from './tools/install.mjs'; await installPackages()"
  const env = { ...process.env, PATH: `${join(folder, 'bin')}:${process.env.PATH}` }
  const commands = Array.from({ length: 3 }, () =>
    spawn(process.execPath, ['--input-type=module', '-e', script], { cwd: folder, env }),
  )
  expect(await Promise.all(commands.map((command) => once(command, 'exit')))).toEqual(commands.map(() => [0, null]))
  // Without a node_modules folder the first command chooses `ci`. The two that waited find version
  // 1.0.0 in place and never call npm, so one line remains.
  expect(await readFile(join(folder, 'installs'), 'utf8')).toBe('ci\n')
})

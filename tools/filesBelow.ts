import { readdirSync } from 'node:fs'
import { join, relative } from 'node:path'
import { projectRoot } from './typescript/areas.mjs'

/** All files of a folder, sorted, by their paths from the project's root with "/" between the segments. */
export const filesBelow = (folder: string): readonly string[] =>
  readdirSync(join(projectRoot, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => relative(projectRoot, join(parentPath, name)).replaceAll('\\', '/'))
    .sort()

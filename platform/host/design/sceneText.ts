import { createHash } from 'node:crypto'
import type { PageLayout } from './PageLayout'

/** Stands for the pages as the editor would save them, until the engine's own form of scenes is there to write. */
export function sceneText(pages: readonly PageLayout[], _plan: unknown): string {
  return `brisel-pages ${createHash('sha256').update(JSON.stringify(pages)).digest('hex')}`
}

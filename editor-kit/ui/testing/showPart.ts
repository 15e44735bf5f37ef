import { TrelvoEngine } from 'editor-kit/engine'
import type { ReactNode } from 'react'
import { afterAll, afterEach } from 'vitest'
import { type MountedParts, mountParts, type PartsSetting } from './mountParts'

const cleanups: (() => void)[] = []

afterEach(() => {
  for (const clean of cleanups.splice(0)) clean()
})

/** Draws a part as it stands in an editor, until the test ends. */
export async function showPart(content: ReactNode, setting?: PartsSetting): Promise<MountedParts> {
  const host = document.body.appendChild(document.createElement('div'))
  const parts = await mountParts(host, setting)
  cleanups.push(() => {
    parts.remove()
    host.remove()
  })
  parts.draw(content)
  return parts
}

let engine: Promise<TrelvoEngine> | undefined

/** One engine for all tests of a file, which leave it as they found it. */
export function sharedEngine(): Promise<TrelvoEngine> {
  engine ??= TrelvoEngine.init({ baseURL: new URL('assets/', document.baseURI).href })
  return engine
}

afterAll(async () => {
  ;(await engine)?.dispose()
  engine = undefined
})

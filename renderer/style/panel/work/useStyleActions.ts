/*
 * Adds logos and images to a style through one queue. Every action waits its turn, clears the last
 * error through `onStart`, does its work and reloads the style before the next one begins. The
 * handlers report a failure through `onError`, while users of `inTurn` get it themselves. A file
 * is added as an asset first, and a second edit then puts it into the style.
 */
import { messageOf } from 'basics/words'
import { useState } from 'react'
import { invoke, type StyleEdit } from 'renderer/bridge'
import { acrossAbsences, atRiskUntil, inOrder } from 'renderer/interface'
import { brandFileUrl } from 'renderer/rules'
import { logoKindFromAspect } from '../../document'

interface ActionLine {
  readonly styleId: string
  readonly reload: () => Promise<unknown>
  readonly onStart: () => void
  readonly onError: (message: string) => void
}

/** What adds files to a style. Files that are dropped together come in their order; `busy` until the last one is there. */
export function useStyleActions({ styleId, reload, onStart, onError }: ActionLine) {
  // Counts the actions queued or running. A plain flag would fall when the first of several
  // dropped files is done.
  const [waiting, setWaiting] = useState(0)
  // React calls `inOrder` once as the initialiser, so the same queue serves every render.
  const [addInOrder] = useState(inOrder)

  /** One after the other. A failure reaches the caller. */
  const inTurn = <Result>(action: () => Promise<Result>): Promise<Result> => {
    setWaiting((count) => count + 1)
    const added = addInOrder(async () => {
      onStart()
      const result = await action()
      await reload()
      return result
    })
    // `finally` lowers the count after a failure too, or `busy` would stay on.
    return atRiskUntil(added).finally(() => setWaiting((count) => count - 1))
  }
  const run = (action: () => Promise<unknown>) => {
    inTurn(action).catch((error) => onError(messageOf(error)))
  }
  const write = (edit: StyleEdit) => acrossAbsences(() => invoke('brandEdit', { id: styleId, edit }))
  const addFile = (role: 'logo' | 'image', path?: string) =>
    acrossAbsences(() => invoke('brandAddAsset', { id: styleId, role, path }))

  return {
    busy: waiting > 0,
    inTurn,
    onAddLogo: (path?: string) =>
      run(async () => {
        const file = await addFile('logo', path)
        // Without a file there is nothing to enter in the style, so no edit follows.
        if (!file) return
        const aspect = await imageAspect(brandFileUrl(styleId, file))
        // The kind is sent only when the picture could be measured; a 300 by 100 picture gives an
        // aspect of 3.
        await write({ op: 'logoAdd', file, ...(aspect !== undefined && { kind: logoKindFromAspect(aspect) }) })
      }),
    onReplaceLogo: (file: string) =>
      run(async () => {
        const next = await addFile('logo')
        if (next) await write({ op: 'logoReplace', file, next })
      }),
    onAddImage: (path?: string) =>
      run(async () => {
        const file = await addFile('image', path)
        if (file) await write({ op: 'imageryImageAdd', file })
      }),
  }
}

/**
 * In milliseconds. The queue stands still while a picture is measured, so the wait needs an end.
 */
const patience = 3000

/** Width by height of a picture; nothing when it can't be seen in time. */
function imageAspect(src: string): Promise<number | undefined> {
  const image = new Image()
  return new Promise((resolve) => {
    const end = (aspect?: number) => {
      clearTimeout(timer)
      resolve(aspect)
    }
    const timer = setTimeout(end, patience)
    // A picture that reports 0 by 0 gives NaN, which becomes undefined here.
    image.onload = () => end(image.naturalWidth / image.naturalHeight || undefined)
    image.onerror = () => end()
    // Set last, when both handlers are in place.
    image.src = src
  })
}

/*
 * Offers the ways to search, add and change a style's typefaces. Searching the catalogue goes by
 * the design's id, while what is chosen is added to the style by the style's id. Without a design
 * there is no `fonts` service, but `onFontAction` still works.
 */
import { useStableCallback } from 'basics/react'
import { useMemo } from 'react'
import { invoke } from 'renderer/bridge'
import type { FontAction, FontsService } from '../fontsService'

interface FontLine {
  readonly styleId: string
  readonly designId: string | undefined
  readonly reload: () => Promise<unknown>
  readonly inTurn: <Result>(action: () => Promise<Result>) => Promise<Result>
}

/** Where a style's typefaces come from: what the person has, and the catalogue where there is a conversation for it. */
export function useStyleFontServices({ styleId, designId, reload, inTurn }: FontLine) {
  const onFontAction: FontAction = async (request) => {
    const answer = await invoke('styleFont', { id: styleId, request })
    // A search leaves the style as it is, so only the other actions need the reload.
    if (request.action !== 'search') await reload()
    return answer
  }
  // `inTurn` reloads the style itself, and a failure reaches whoever called `choose`.
  const choose = useStableCallback<FontsService['choose']>(async (font) => {
    await inTurn(() => invoke('styleFontAdd', { id: styleId, font }))
  })
  const fonts = useMemo<FontsService | undefined>(
    () =>
      designId === undefined
        ? undefined
        : {
            search: (query, page) => invoke('styleFonts', { id: designId, query, page }),
            choose,
          },
    [designId, choose],
  )
  return { fonts, onFontAction }
}

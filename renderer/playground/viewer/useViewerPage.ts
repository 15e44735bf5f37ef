import { messageOf } from 'basics/words'
import type { ThemeName } from 'configurations'
import { useEffect, useEffectEvent, useState } from 'react'
import { invoke } from 'renderer/bridge'

type ViewerPage = { readonly html: string } | { readonly note: string }

const loading: ViewerPage = { note: 'Loading the agent viewer…' }

/** The host's page about a design, or what there is to say instead. `onLeave` hears when the page before it goes. */
export function useViewerPage(
  id: string | undefined,
  version: number,
  theme: ThemeName,
  onLeave: () => void,
): ViewerPage {
  const [page, setPage] = useState(loading)
  const show = useEffectEvent((html: string) => setPage({ html: themedViewerHtml(html, theme) }))
  const leave = useEffectEvent(onLeave)
  useEffect(() => {
    leave()
    if (!id) return
    let isCurrent = true
    setPage(loading)
    invoke('agentViewer', { id }).then(
      ({ html }) => isCurrent && show(html),
      (error) => isCurrent && setPage({ note: `Couldn't show this design: ${messageOf(error)}` }),
    )
    return () => {
      isCurrent = false
    }
  }, [id, version])
  return id ? page : { note: 'No designs yet.' }
}

/** So that the page doesn't begin in the other theme. */
const themedViewerHtml = (html: string, theme: ThemeName): string =>
  html.replace('<html lang="en">', `<html lang="en" data-theme="${theme}">`)

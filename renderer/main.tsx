/*
 * Starts the page: the address's query decides which of the two windows is drawn, and the
 * page-wide set-up calls run before anything is rendered.
 */
import { createRoot } from 'react-dom/client'
import {
  installFrameFallback,
  Later,
  laterCode,
  reloadLostPictures,
  undoInStretches,
  WindowDragStrip,
} from 'renderer/interface'

const isPlayground = new URLSearchParams(location.search).get('window') === 'playground'

/** There are two windows, and each fetches its own code only. */
const windowCode = laterCode(() =>
  isPlayground
    ? import('renderer/playground').then(({ PlaygroundApp }) => PlaygroundApp)
    : import('renderer/shell').then(({ StudioWindow }) => StudioWindow),
)

installFrameFallback()
reloadLostPictures()
undoInStretches()

// A failed fetch is swallowed here so that the root is drawn either way; `Later` is given the same
// `windowCode`.
windowCode
  .fetch()
  .catch(() => {})
  .finally(() =>
    // biome-ignore lint/style/noNonNullAssertion: the page has it
    createRoot(document.getElementById('root')!).render(
      <>
        <WindowDragStrip />
        <Later code={windowCode} name="the app" root>
          {(Content) => <Content />}
        </Later>
      </>,
    ),
  )

/*
 * Shows the sheet for a new pack while the studio's packStart is set, which the Designs and Styles
 * screens do, and sends the finished request to the host.
 */
import { CreatePackSheet } from 'renderer/library'
import { canCreatePacks } from '../studio/Experiments'
import { useSnapshot, useStudio, useTheme } from '../studio/StudioContext'
import { useWatched, useWatchedPart } from '../studio/Watched'

/** The pack that is being made, over whatever view shows. */
export function PackCreation() {
  const { library, requests, experiments } = useStudio()
  const start = useWatched(library.packStart)
  const makesPacks = useWatchedPart(experiments.list, canCreatePacks)
  const brands = useSnapshot(({ brands }) => brands)
  const dark = useTheme() === 'dark'
  // Stands below the hooks, which React needs in the same order at each drawing.
  if (!start || !makesPacks) return null
  return (
    <CreatePackSheet
      start={start}
      brands={brands}
      dark={dark}
      invoke={(request) => requests.send('packCreate', request)}
      onClose={library.closePack}
    />
  )
}

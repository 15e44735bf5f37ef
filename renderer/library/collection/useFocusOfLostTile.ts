import { type RefObject, useLayoutEffect } from 'react'

const tilesOf = (collection: HTMLElement) => [...collection.querySelectorAll<HTMLElement>('[data-tile-id]')]

/** When a tile goes away under the focus, the tile itself gets it at its new place, else the one that has taken its place. */
export function useFocusOfLostTile(collection: RefObject<HTMLElement | null>): void {
  // Read while the tiles are still as the person sees them.
  const held = focusedTile(collection.current)
  useLayoutEffect(() => {
    const { current } = collection
    if (!held || !current || held.part.isConnected || document.activeElement !== document.body) return
    const tiles = tilesOf(current)
    const next = tiles.find(({ dataset }) => dataset.tileId === held.id) ?? tiles[held.index] ?? tiles.at(-1)
    next?.querySelector<HTMLElement>(held.onFace ? '.library-tile-open' : '.library-tile-menu-trigger')?.focus({
      // Whoever works with the pointer stays where they are looking.
      preventScroll: !held.byKeyboard,
    })
  })
}

function focusedTile(collection: HTMLElement | null) {
  const active = document.activeElement
  // A menu floats away from its tile, and a dialog holds no focus while its action runs.
  const part = collection?.querySelector('dialog[open], .library-tile-menu-trigger[aria-expanded="true"]') ?? active
  const tile = part?.closest<HTMLElement>('[data-tile-id]')
  if (!collection || !part || !tile || !collection.contains(tile)) return null
  return {
    part,
    id: tile.dataset.tileId,
    index: tilesOf(collection).indexOf(tile),
    onFace: part.matches('.library-tile-open'),
    byKeyboard: !!active?.matches(':focus-visible'),
  }
}

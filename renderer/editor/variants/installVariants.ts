/*
 * Offers the variants as an asset source and puts the picked one in place of the scene's pages. A
 * pick reads the new pages, keeps what is on screen, loads the new blocks, keeps once more what
 * was edited meanwhile, and only then swaps. `all` holds the latest list, `offered` the part that
 * the library shows, and picks queue up in `picking`.
 */
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { DesignVariant } from 'renderer/bridge'
import { removeUnfinished } from '../ai/removeUnfinished'
import type { StoreResource } from '../resources/saveSceneWithResources'
import type { Setup } from '../setups/Setup'
import { replacePagesWithVariant, variantsOnPages } from './replacePagesWithVariant'
import { VariantFiles } from './VariantFiles'
import { type KeeperOptions, VariantKeeper, withContent } from './VariantKeeper'
import { capturePages } from './VariantPage'
import { VariantsPanel, variantsId } from './VariantsPanel'
import { callsForLook, lookOf, offeredVariants, variantAsset } from './variantList'

const warmingPause = 500

interface Options extends Omit<KeeperOptions, 'capture'> {
  readonly setup: Setup
  /** Keeps pictures and fonts of the design. */
  readonly store?: StoreResource
  /** Tells the person why a variant did not come. */
  notice(text: string): void
}

export interface VariantsHandle {
  set(variants: readonly DesignVariant[]): void
  dispose(): void
}

const canBePicked = ({ status, kept, archive }: DesignVariant) => status === 'ready' && !!(kept || archive)

/** Lets the person pick other versions of their design from the asset library, and go back to each as they left it. */
export function installVariants(trelvo: TrelvoEditorSDK, options: Options): VariantsHandle {
  const { engine } = trelvo
  const { setup, notice } = options
  let all: readonly DesignVariant[] | undefined
  let offered: readonly DesignVariant[] = []
  // The tail of the queue of picks, each of which begins when the one before has ended.
  let picking: Promise<void> = Promise.resolve()
  let warming: ReturnType<typeof setTimeout> | undefined
  let disposed = false

  const files = new VariantFiles(options.store)
  // The entry marked `original` maps to null, the same key as pages that carry no variant, so both
  // share one kept state.
  const isDesignItself = (variant: string | null) => !!all?.find(({ id }) => id === variant)?.original
  const { whileReadingPages } = setup.scene
  const capture = () =>
    capturePages(engine, options.store, (read) =>
      options.around(() => (whileReadingPages ? whileReadingPages(engine, read) : read())),
    )
  const keeper = new VariantKeeper(engine, { ...options, capture }, (variant) =>
    isDesignItself(variant) ? null : variant,
  )
  // Reads ahead into the cache of `files`. Failures are silent here, since a later pick reads
  // again and reports its own.
  const warm = () => {
    for (const variant of offered) if (canBePicked(variant)) files.load(variant).catch(() => {})
  }
  const panel = new VariantsPanel(trelvo, warm)

  async function pick(id: string, couldRedo: boolean): Promise<void> {
    const variant = offered.find((other) => other.id === id)
    const name = variant?.name ?? 'This variant'
    if (variant?.status === 'failed')
      return notice(`${name} could not be built: ${variant.error || 'no reason given'}.`)
    if (!variant || !canBePicked(variant)) return notice(`${name} is not ready yet.`)
    if (keeper.isOnAllPages(id)) return
    const own = keeper.pagesOf(id)
    // Pages that the person has already changed in this editor come before those from the files.
    const read = async () => own ?? files.load(variant)
    let blocks: readonly BlockId[] = []
    let isTakenBack = false
    // Runs when the new blocks are loaded but not yet in place. A throw from here makes the loader
    // destroy them, and the old pages stay.
    const makeRoom = async (pages: readonly BlockId[]) => {
      blocks = withContent(engine, pages)
      // What an earlier window still waited for never comes.
      if (!own) removeUnfinished(engine, blocks)
      await keeper.leave()
      // A redo that was not possible at the click but is now means that the person has undone
      // something meanwhile. With `couldRedo` true this can't be told, and the pick goes on.
      isTakenBack = !couldRedo && engine.editor.canRedo()
      if (isTakenBack) throw new Error('The person has undone this before it was there.')
    }
    try {
      // Waits for the reading without judging it, so the current version is kept before any
      // failure is met. The later `read()` in the second block is the one that throws.
      await Promise.allSettled([read()])
      await keeper.leave()
    } catch (error) {
      console.error('[brisel] keep variant', error)
      return notice(`Your changes could not be kept, so ${name} was not applied.`)
    }
    try {
      const pages = await read()
      await replacePagesWithVariant(engine, setup, pages, id, makeRoom)
      await keeper.take(id, blocks)
    } catch (error) {
      // What was undone in its place comes back.
      if (isTakenBack) return engine.editor.redo()
      console.error('[brisel] variant', error)
      notice(`${name} could not be applied.`)
    }
  }

  engine.asset.addSource({
    id: variantsId,
    findAssets({ page, perPage }) {
      const pageCount = engine.scene.get() === null ? 0 : engine.scene.getPages().length
      const onScene = variantsOnPages(engine)
      // Pages count from 0. With 23 variants and 10 per page, page 1 shows positions 10 to 19 and
      // names page 2 as next; page 2 ends at 30, so nothing follows.
      const end = (page + 1) * perPage
      const shown = offered.slice(page * perPage, end)
      return {
        assets: shown.map((variant) => variantAsset(variant, pageCount, onScene.includes(variant.id))),
        currentPage: page,
        nextPage: end < offered.length ? page + 1 : undefined,
        total: offered.length,
      }
    },
    applyAsset({ id }) {
      // Noted at the click and not when the pick's turn comes, so that an undo during the wait is
      // noticed too.
      const couldRedo = engine.editor.canRedo()
      picking = picking.then(() => pick(id, couldRedo))
      return picking.then(() => undefined)
    },
  })

  let marked = ''
  const endMarks = engine.editor.onHistoryUpdated(() => {
    // Doubles and page order are evened out, so pages with b, a, b give "a,b", and moving pages
    // does not refresh the library.
    const present = [...new Set(variantsOnPages(engine))].sort().join()
    if (present === marked) return
    marked = present
    engine.asset.assetSourceContentsChanged(variantsId)
  })

  return {
    set(variants) {
      if (disposed) return
      // Compares with the former list, so it has to come before `all` is replaced.
      const isNews = callsForLook(all, variants)
      all = variants
      if (isNews) panel.open()
      const next = offeredVariants(variants)
      // Equal looks end here, without a refresh or a new timer. `all` is already renewed by then,
      // as the keeper looks up `original` in it.
      if (lookOf(next) === lookOf(offered)) return
      offered = next
      panel.setCount(next.length)
      engine.asset.assetSourceContentsChanged(variantsId)
      // Each list that looks different starts the pause of 500 ms again, so a quick run of them
      // reads ahead once, and only with the panel open.
      clearTimeout(warming)
      if (panel.isOpen()) warming = setTimeout(warm, warmingPause)
    },
    dispose() {
      disposed = true
      clearTimeout(warming)
      endMarks()
    },
  }
}

/*
 * Decides when pages and other blocks can be deleted, duplicated, moved or grouped, and whether
 * the bars and the canvas menu show. The rules combine three sources: the configuration, the
 * current selection, and the scene's layout and mode. Each is a function that reads the engine
 * anew when asked, so a changed layout or selection counts at the next question.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { isInBackgroundTrack, isLegacyVideoMode } from 'editor-kit/ui/design-rules'
import type { ConfiguredRules } from './FeatureConfiguration'
import { atLeastTwo, type FeatureRules, first, is, single } from './selectionRules'

const layoutsOfPages = ['VerticalStack', 'HorizontalStack', 'Free']
const isPage = is('page')

/** Deleting and duplicating, pages, groups, and what stands around the canvas. */
export function pageFeatures(rules: ConfiguredRules): FeatureRules {
  const isLegacyVideo = ({ scene }: TrelvoEngine) => isLegacyVideoMode(scene.getMode(), rules.legacyChecks)
  const selectedPages = (engine: TrelvoEngine) => engine.block.findAllSelected().filter((id) => isPage(engine, id))

  // The check for a scene comes first, so that mode and layout are only asked for when there is
  // one.
  const allowsPageManagement = (engine: TrelvoEngine) =>
    engine.scene.get() !== null && !isLegacyVideo(engine) && layoutsOfPages.includes(engine.scene.getLayout())
  const isPageSelected = single(isPage)

  return [
    [() => rules.elements?.navigation?.show ?? true, 'navigation.bar'],
    [() => isBarShown(rules.elements?.inspectorBar), 'inspector.bar'],
    [() => rules.showsFor('page', 'format'), 'page.resize'],
    [
      (engine) => {
        // Without a selected page this rule lets deletion through. Otherwise a page must remain:
        // of three pages two may go, but not all three.
        const pages = selectedPages(engine).length
        return (
          pages === 0 ||
          (!isLegacyVideo(engine) && engine.scene.getPages().length > pages && rules.showsFor('page', 'manage'))
        )
      },
      'delete',
    ],
    [
      (engine) => {
        // One caption anywhere in the selection is enough to rule out duplicating the rest.
        const hasCaption = engine.block.findAllSelected().some((id) => is('caption')(engine, id))
        if (hasCaption) return false
        return selectedPages(engine).length === 0 || (rules.showsFor('page', 'manage') && allowsPageManagement(engine))
      },
      'duplicate',
    ],
    [allowsPageManagement, 'page.add'],
    [(engine) => allowsPageManagement(engine) && isPageSelected(engine), 'page.move'],
    [
      (engine) =>
        !rules.isVideoCapable(engine) || !engine.block.findAllSelected().some((id) => isInBackgroundTrack(engine, id)),
      'group',
    ],
    [atLeastTwo, 'group.create'],
    [single(is('group')), 'group.ungroup', 'group.enter'],
    [
      single((engine, id) => {
        const parent = engine.block.getParent(id)
        return parent !== null && is('group')(engine, parent)
      }),
      'group.select',
    ],
    [first(isPage), 'layerList.canvasFollow'],
    [
      ({ block, scene }) => {
        const page = scene.getCurrentPage()
        return page !== null && !block.isPlaying(page)
      },
      'canvas.menu',
    ],
  ]
}

/**
 * A plain boolean decides by itself; an object without show, or no option at all, means shown.
 */
const isBarShown = (option: boolean | { readonly show?: boolean } | undefined): boolean =>
  typeof option === 'boolean' ? option : (option?.show ?? true)

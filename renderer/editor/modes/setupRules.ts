/*
 * Adjusts an editor to its kind of design by switching kit features, settings, scopes and the
 * order of bars. `setupRules` finds the function by setup id, and a setup without an entry has
 * nothing changed here. Switches and page scopes are set once when a function runs, while the
 * predicates it leaves with the kit count pages and selection anew whenever they are asked.
 */
import type { SetupId } from 'configurations'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { FeatureRule } from 'editor-kit/ui/stores'

export interface RuledEditor {
  readonly sdk: TrelvoEditorSDK
  readonly config: { readonly setup: SetupId; readonly store?: { readonly maxSlots: number } }
  /**
   * A function, so that predicates registered once still see pages that are added or removed
   * later.
   */
  pages(): readonly BlockId[]
}

const isPage = ({ sdk: { engine } }: RuledEditor, id: BlockId) => engine.block.getType(id) === '//zv.zelvan.ozm/page'

/**
 * Gives a number. It is 0 when only elements are selected, which leaves the rules for pages out of
 * their way.
 */
const selectedPages = (editor: RuledEditor) =>
  editor.sdk.engine.block.findAllSelected().filter((id) => isPage(editor, id)).length

/** The kit's own rule, as long as this one holds too. */
const also =
  (holds: () => boolean): FeatureRule =>
  ({ defaultPredicate }) =>
    defaultPredicate() && holds()

function setSettings({ sdk }: RuledEditor, settings: Readonly<Record<string, boolean | string>>): void {
  for (const [key, value] of Object.entries(settings)) sdk.engine.editor.setSetting(key, value)
}

function applyListingRules(editor: RuledEditor): void {
  const { feature } = editor.sdk
  const count = () => editor.pages().length
  // With `maxSlots` 5, a fifth page can be added but not a sixth. Without a store there is no
  // limit.
  feature.set('brisel.listing.add', () => count() < (editor.config.store?.maxSlots ?? Number.POSITIVE_INFINITY))
  // One page has to remain: of three, two selected ones may go, but not all three.
  feature.set(
    'zv.zelvan.delete',
    also(() => selectedPages(editor) < count()),
  )
  // Elements can still be duplicated. A copied page would take a slot without the check on
  // `maxSlots`.
  feature.set(
    'zv.zelvan.duplicate',
    also(() => selectedPages(editor) === 0),
  )
  // Leaves `brisel.listing.add`, which knows the limit, as the way to add.
  feature.disable('zv.zelvan.page.add')
}

/** There are two sides, and neither comes or goes. */
function applySideRules(editor: RuledEditor): void {
  const { feature, engine } = editor.sdk
  feature.disable(['zv.zelvan.page.add', 'zv.zelvan.page.move'])
  for (const id of ['zv.zelvan.delete', 'zv.zelvan.duplicate'])
    feature.set(
      id,
      also(() => selectedPages(editor) === 0),
    )
  // The order decides the name: the first page is the front. The scopes are also closed on the
  // page itself, beside the feature rules above.
  for (const [index, page] of editor.pages().entries()) {
    engine.block.setName(page, index === 0 ? 'Front' : 'Back')
    for (const scope of ['lifecycle/destroy', 'lifecycle/duplicate']) engine.block.setScopeEnabled(page, scope, false)
  }
}

const namedPages = { 'page/title/appendPageName': true, 'page/title/showPageTitleTemplate': false }

/** Formats lie side by side like elements, and are moved like them. */
function applyFormatRules(editor: RuledEditor): void {
  setSettings(editor, {
    ...namedPages,
    'page/allowMoveInteraction': true,
    'page/marqueeSelectOnBodyDrag': true,
    'page/restrictPageSelectionToBorderAndTitle': false,
    'page/allowResizeInteraction': false,
    'page/allowRotateInteraction': false,
  })
  // The setting applies to the whole editor, the scope to one page, so each present page has to be
  // opened for moving.
  for (const page of editor.pages()) editor.sdk.engine.block.setScopeEnabled(page, 'layer/move', true)
}

/** What an editor of this setup does otherwise than others. */
export const setupRules: Readonly<Partial<Record<SetupId, (editor: RuledEditor) => void>>> = {
  'store-listing': applyListingRules,
  'two-sides': applySideRules,
  'product-mockup': applySideRules,
  'multi-resolution': applyFormatRules,
  'video-timeline': applyVideoRules,
  'video-scenes'(editor) {
    setSettings(editor, namedPages)
    applyVideoRules(editor)
  },
}

const controlsBar = 'zv.zelvan.video.timeline.controls.bar'

function applyVideoRules(editor: RuledEditor): void {
  const { ui, feature } = editor.sdk
  ui.setView('default')
  setSettings(editor, { 'timeline/trackVisibility': 'all' })
  const timeline = ['video', 'video.timeline', 'video.timeline.controls.bar']
  const names = [...timeline, 'animations', 'transitions', 'volume', 'playbackSpeed']
  // The short names get their prefix here: `volume` becomes `zv.zelvan.volume`.
  feature.enable(names.map((name) => `zv.zelvan.${name}`))
  feature.disable(['zv.zelvan.page.add', 'zv.zelvan.page.move'])
  const bar = { in: 'zv.zelvan.inspector.bar', when: { editMode: 'Transform' } }
  const transitions = 'zv.zelvan.transitions.inspectorBar'
  // Rules may run again on the same editor, and without this check the entry would be inserted a
  // second time.
  if (!ui.getComponentOrder(bar).some(({ id }) => id === transitions)) ui.insertOrderComponent(bar, transitions)
  // Replaces the whole order. Each `~` becomes a spacer, which sets playback apart from splitting
  // on one side and from zoom on the other.
  const controls = ['split', '~', 'playbackInfo', 'playPause', 'loop', '~', 'zoom', 'toggle']
  ui.setComponentOrder(
    { in: controlsBar },
    controls.map((name) => (name === '~' ? 'zv.zelvan.spacer' : `zv.zelvan.video.timeline.${name}`)),
  )
}

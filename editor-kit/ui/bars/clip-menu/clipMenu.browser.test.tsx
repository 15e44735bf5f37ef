/*
 * Tests the clip menu in a real browser against a shared editor and its engine. Before each test
 * the page gets a track with two video clips, kept in `track` and `clips`. `openMenu` then
 * registers the items in a fresh store, selects a clip, renders the menu and returns the names of
 * its buttons, while `press` clicks one by its label. The tests read the outcome back from the
 * engine or from the recorded undo steps, so a menu must be open before anything is pressed.
 */
import type { BlockId } from 'editor-kit/module'
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { EditorContextProvider } from 'editor-kit/ui/editor-context'
import {
  ConfigurationStore,
  type EditorStores,
  ExperimentalUserInterfaceStore,
  StoreProvider,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { showPart } from 'editor-kit/ui/testing'
import { type ClipContextMenuValue, ClipOptionsMenu } from 'editor-kit/ui/timeline'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page as view } from 'vitest/browser'
import { registerVideoClipMenuComponents } from '.'

/**
 * Shared by the tests and `openMenu`, and assigned anew before each test.
 */
let at: EditorAtWork
let track: BlockId
let clips: BlockId[]

/** Two clips in the background of a page. */
beforeEach(async () => {
  at = await sharedEditor()
  const { block, editor } = at.engine
  block.setDuration(at.page, 8)
  track = block.create('track')
  block.appendChild(at.page, track)
  // Two clips of 4 seconds fill the page's 8, so the second one starts at 4.
  clips = [0, 1].map(() => {
    const id = at.addRectangle()
    const video = block.createFill('video')
    block.setString(video, 'fill/video/fileURI', new URL('samples/clips/wide.mp4', document.baseURI).href)
    block.setFill(id, video)
    block.appendChild(track, id)
    block.setDuration(id, 4)
    return id
  })
  block.setPageDurationSource(at.page, track)
  // While a video isn't loaded, the menu offers to separate its audio without counting its tracks.
  // The first test expects no such item for this clip, so the load has to be finished before.
  await block.forceLoadAVResource(block.getFill(clips[0]!))
  // The setup gets a step of its own and the record is emptied after it, so a test sees just the
  // steps that it causes itself.
  editor.addUndoStep()
  at.steps.length = 0
})

/**
 * `clips` defaults to the clip alone. The spread at the end lets a caller pass its neighbours,
 * which the items for moving and for merging captions depend on.
 */
async function openMenu(clip: Pick<ClipContextMenuValue, 'block' | 'clipType'> & Partial<ClipContextMenuValue>) {
  const { trelvo, engine } = at
  const store = new UserInterfaceStore()
  const stores = {
    userInterfaceStore: store,
    experimentalUserInterfaceStore: new ExperimentalUserInterfaceStore(),
    configurationStore: new ConfigurationStore({}),
  } as EditorStores
  registerVideoClipMenuComponents(trelvo, store)
  at.select(clip.block)
  const { target } = await showPart(
    <StoreProvider {...stores}>
      <EditorContextProvider context={{ trelvo, facade: trelvo.facade!, container: at.view }}>
        <ClipOptionsMenu clips={[clip.block]} tracks={[]} closePopover={() => {}} {...clip} />
      </EditorContextProvider>
    </StoreProvider>,
    { engine },
  )
  // Names come in document order, with disabled ones in parentheses: a first clip has no left
  // neighbour and yields `(move-clip-left)`.
  return [...target.querySelectorAll('button')].map(({ name, disabled }) => (disabled ? `(${name})` : name))
}

const press = (name: string) => view.getByRole('button', { name }).last().click()

test('each kind of clip is offered what can be done with it', async () => {
  const { block } = at.engine
  const common = ['mute-clip-volume', 'trim-clip', 'replace-clip', 'placeholdersettings-configure_placeholder']
  const ends = ['duplicate-clip', 'delete-clip']
  expect(await openMenu({ block: clips[0]!, clipType: 'clip', clips })).toEqual([
    '(move-clip-left)',
    'move-clip-right',
    'set-as-overlay',
    ...common,
    ...ends,
  ])
  // A rectangle without a video fill has nothing to mute or trim, and without a media fill it
  // can't be set as a clip either.
  const overlay = at.addRectangle()
  expect(await openMenu({ block: overlay, clipType: 'overlay' })).toEqual([
    '(bring-clip-forward)',
    '(send-clip-backward)',
    common[3],
    ...ends,
  ])
  // The first caption equals `clips[0]` and so has nothing above to merge with. The second one
  // gets the additional item.
  const captions = [0, 1].map(() => block.create('caption'))
  const captionTrack = block.create('captionTrack')
  block.appendChild(at.page, captionTrack)
  for (const caption of captions) block.appendChild(captionTrack, caption)
  const [first, second] = captions as [BlockId, BlockId]
  expect(await openMenu({ block: first, clipType: 'caption', clips: captions })).toEqual([
    'button-add-after',
    'delete-clip',
  ])
  expect(await openMenu({ block: second, clipType: 'caption', clips: captions })).toEqual([
    'button-merge-with-above',
    'button-add-after',
    'delete-clip',
  ])
})

test('clips change places, leave the background at the playhead and come back to its end, each a step', async () => {
  const { block } = at.engine
  const [first, second] = clips as [BlockId, BlockId]
  await openMenu({ block: first, clipType: 'clip', clips })
  await press('Move Right')
  expect(block.getChildren(track)).toEqual([second, first])
  // The overlay is expected to start where the playhead stands, hence the offset of 2 below.
  block.setPlaybackTime(at.page, 2)
  await press('Set as Overlay')
  expect([block.getParent(first), block.getTimeOffset(first)]).toEqual([at.page, 2])
  // The menu takes the clip's type from its caller, so it has to be opened again as an overlay
  // before `Set as Clip` can appear.
  await openMenu({ block: first, clipType: 'overlay' })
  await press('Set as Clip')
  expect(block.getChildren(track)).toEqual([second, first])
  // Three presses make three steps. They are polled for because they may be recorded after the
  // click has returned.
  await expect.poll(() => at.steps).toEqual(Array(3).fill('action.property.update'))
})

test('groups that a deleted clip leaves empty go with it', async () => {
  const { block } = at.engine
  const [a, b, c] = [0, 1, 2].map(() => at.addRectangle()) as [BlockId, BlockId, BlockId]
  const inner = block.group([a, b])
  const outer = block.group([inner, c])
  // With `b` gone, `inner` holds just `a`. Deleting `a` empties `inner`, which goes too, while
  // `outer` stays because it still holds `c`.
  block.destroy(b)
  await openMenu({ block: a, clipType: 'overlay' })
  await press('Delete')
  expect([a, inner, outer].map((id) => block.isValid(id))).toEqual([false, false, true])
})

test('the sounds of a video become clips of their own, which begin with it and bear its name', async () => {
  const { block, editor } = at.engine
  const [first, second] = clips as [BlockId, BlockId]
  // Not every browser can make a film with sound.
  vi.spyOn(block, 'getAudioTrackCountFromVideo').mockReturnValue(2)
  vi.spyOn(block, 'createAudiosFromVideo').mockImplementation(() => [block.create('audio'), block.create('audio')])
  onTestFinished(() => void vi.restoreAllMocks())
  block.setName(second, 'Intro')
  // Naming the clip becomes a step of its own, so the undo at the end takes back the separation
  // alone.
  editor.addUndoStep()
  expect(await openMenu({ block: second, clipType: 'clip', clips })).toContain('separate-clip-audio')
  await press('Separate Audio')
  const sounds = () => block.getChildren(at.page).filter((id) => block.getType(id) === '//zv.zelvan.ozm/audio')
  await expect.poll(sounds).toHaveLength(2)
  const start = block.getDuration(first)
  // Both sounds begin at 4, where the second clip does. They are inserted at the same index one
  // after the other, so the later one, `Intro 2`, comes first among the children.
  expect(sounds().map((id) => [block.getTimeOffset(id), block.getMetadata(id, 'fallback-name')])).toEqual([
    [start, 'Intro 2'],
    [start, 'Intro 1'],
  ])
  // A single undo removes both sounds, which shows that they were made in one step.
  await at.trelvo.actions.run('history.undo')
  expect(sounds()).toEqual([])
})

test('whoever chooses to trim by key goes on in the bar for it', async () => {
  const { trelvo, engine } = at
  const bar = 'zv.zelvan.inspector.bar'
  // The bar gets one order for ordinary editing and another for trimming, so pressing `Trim`
  // replaces its controls while the focus is moving there.
  trelvo.ui.setComponentOrder({ in: bar }, ['zv.zelvan.position.inspectorBar'])
  trelvo.ui.setComponentOrder({ in: bar, when: { editMode: 'Trim' } }, ['zv.zelvan.trimControls.inspectorBar'])
  // The editor is shared between tests, so the edit mode has to be put back.
  onTestFinished(() => engine.editor.setEditMode('Transform'))
  await openMenu({ block: clips[0]!, clipType: 'clip', clips })
  await expect.element(view.getByRole('button', { name: 'Position' })).toBeVisible()
  await press('Trim')
  await expect.element(view.getByRole('region', { name: 'Inspector Bar' })).toHaveTextContent('Done')
  // Gives the label of the focus region around the element that has the focus, looked up anew at
  // each poll.
  const place = () => getDeepActiveElement()?.closest('[data-ozm-focus-region]')?.ariaLabel
  await expect.poll(place).toBe('Inspector Bar')
})

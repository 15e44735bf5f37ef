/*
 * Plays random user actions against a running host and checks after each that what the action
 * shouldn't touch is the same and that named addresses are still served. `play` opens the host,
 * settles in and repeats `step`, which picks a deed, runs it and compares two readings of
 * `contents`. Deeds that delete go through `throwAway`, which notes in `thrown` what the new trash
 * file has to hold; `bringBack` takes entries from there, imports them and looks for what they
 * held. With a host that can be killed, `killedDuring` breaks off some deeds and works out
 * afterwards what became of them.
 */
import { readdir } from 'node:fs/promises'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { Blocks, lettersOf, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'
import type { Design, DesignSummary, Snapshot } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import type { HostSettings, RunningHost } from '../..'
import { TestWindow } from '../../testing/TestWindow'
import { lettersOfText } from '../needs'

/** Some hosts can be killed. */
type Start = (settings: Partial<HostSettings>) => Promise<RunningHost & { kill?(): Promise<void> }>

/**
 * Looked at before duplicating, beginning or importing a chat. `contents` opens the tabs of all
 * chats after a step, so their number decides how long a step takes.
 */
const mostChats = 10

/** What of a conversation can't change by itself, by its tabs. */
type Contents = ReadonlyMap<string, string>

interface Thrown {
  /**
   * The bare name within the trash folder; `bringBack` joins it to the path.
   */
  readonly file: string
  /** Scenes, or the name of a style or pack. */
  readonly held: readonly string[]
}

/**
 * Somebody's work over weeks, at random: things are made, named, duplicated, used in one another, deleted and brought back, while
 * the agent is at work, hours pass and the host starts again. After each step whatever wasn't deleted is whole.
 */
export class RandomLife {
  /**
   * Trash files not brought back yet. `throwAway` and `killedDuring` add to it, `bringBack`
   * removes, and `play` ends with it empty.
   */
  private readonly thrown: Thrown[] = []
  /**
   * Set by `open`, not by the constructor, and replaced at each restart together with the window.
   * Read both anew through `this` instead of holding on to them across a deed.
   */
  private host!: Awaited<ReturnType<Start>>
  private window!: TestWindow
  /**
   * Goes into the version of the next pack made, so packs with the same id follow one another as
   * 1.0.0, 2.0.0 and so on.
   */
  private packs = 1
  /** As the last step left them. */
  private left: Contents | undefined
  /**
   * Names of the deeds in order, with refusals, kills and trash files in parentheses between them.
   * The last twelve entries lead the message when a life fails.
   */
  readonly done: string[] = []

  private constructor(
    private readonly random: () => number,
    private readonly start: Start,
    private readonly folder: string,
    private readonly sampleFolder: string,
  ) {}

  /**
   * Takes its choices from `random`, so a failing course can be approached again with the same
   * numbers, though kills also depend on timing.
   */
  static async play(random: () => number, steps: number, start: Start, folder: string, sampleFolder: string) {
    const life = new RandomLife(random, start, folder, sampleFolder)
    await life.open()
    try {
      await life.settleIn()
      for (let step = 0; step < steps; step++) await life.step()
      // A pack can't take the place of another version with which the agent is at work.
      for (const { id } of life.snapshot.runningJobs!) await life.window.invoke('stop', { id })
      // Each round removes one entry or throws, so this ends once everything thrown away has been
      // seen whole again.
      while (life.thrown.length > 0) await life.bringBack()
    } catch (cause) {
      throw new Error(`${life.done.slice(-12).join(', ')}: ${cause instanceof Error ? cause.stack : cause}`)
    } finally {
      // Read from `life` only now, since restarts have put other hosts in the place of the first.
      await life.host.close()
    }
    return life
  }

  /**
   * Serves the first start as well as those after a close or a kill. The data folder stays the
   * same, so the new host finds what the last one stored.
   */
  private async open(): Promise<void> {
    const { folder, sampleFolder } = this
    this.host = await this.start({ dataFolder: folder, profile: 'ready', sampleFolder, filesFolder: folder })
    this.window = await TestWindow.open(this.host)
    await this.window.invoke('snapshot')
    // From now on the agent is in the middle of its work until it is let go on.
    await this.control({ do: 'step' })
  }

  /** Few chats have more to do with one another, and versions of a design are seldom made to the end later. */
  private async settleIn(): Promise<void> {
    // Copied before reversing, as `reverse` would turn the snapshot's own list around. `first` is
    // thus the last document, and it stays along with four others: of seven, two are deleted.
    const [first, ...others] = [...this.snapshot.documents].reverse()
    for (const { id } of others.slice(4)) await this.window.invoke('deleteDesign', { id })
    await this.ask({ id: first!.id, tabId: first!.workingTabId! }, 'Show me other versions')
    while (this.snapshot.runningJobs!.length > 0) await this.control({ do: 'step' })
    await this.window.invoke('duplicateDesign', { id: first!.id })
  }

  /**
   * Contents are read once per step: the reading after one deed is the one before the next. Only
   * the first step has none to take over.
   */
  private async step(): Promise<void> {
    const deeds = Object.entries(this.deeds)
    const [name, deed] = this.one(deeds)!
    this.done.push(name)
    const before = this.left ?? (await this.contents())
    // `startAgain` is left out because it closes and replaces the host itself, which would get in
    // the way of the kill and the `open` that follows it. Without `kill`, no random number is
    // drawn here, so the same numbers then lead to another course.
    if (this.host.kill && name !== 'startAgain' && this.random() < 0.25) return this.killedDuring(deed, before)
    const touched = await deed().catch((error: Error) => {
      // Whatever is refused has changed nothing.
      if (!/still working|last open tab|no design in this tab/.test(error.message)) throw error
      // The empty list below exempts nothing from the comparison, so a refusal that did change a
      // scene still fails the step.
      this.done.push(`(${error.message})`)
      return []
    })
    const after = await this.contents()
    this.left = after
    // Goes by the earlier entries: new tabs may appear freely, while a tab that vanished gives
    // undefined and counts as changed.
    for (const [id, held] of before) {
      // Keys are `chat/tab`, so a deed that returns `d1` exempts all tabs of that chat, and one
      // that returns `d1/t2` exempts that tab.
      if (touched.some((each) => id.startsWith(each))) continue
      if (after.get(id) !== held)
        throw new Error(`${id} isn't as it was: ${held.slice(0, 80)} – ${after.get(id)?.slice(0, 80)}`)
    }
  }

  /** Nobody was answered, so it was done or it wasn't. Whatever isn't there any more is in the trash. */
  private async killedDuring(deed: () => Promise<unknown>, before: Contents): Promise<void> {
    // Both have to be read before the deed begins, as they are what the state after the restart is
    // measured against.
    const [named, trash] = [this.names(), await this.trash()]
    const atWork = this.snapshot.runningJobs!.length
    // The deed may get as far as noting its own trash file before the kill. With three entries
    // before and four after, the list is cut back to three and the file is added again below from
    // what the trash shows, so it isn't listed twice. If `bringBack` took one out, the two that
    // are left stay.
    const { length } = this.thrown
    const delay = this.random() * 60
    // Both outcomes are handled at once, before the pause, so a call that breaks off with the host
    // doesn't become an unhandled rejection.
    const doing = deed().then(
      () => 'done',
      () => 'broken off',
    )
    await pause(delay)
    await this.host.kill?.()
    this.done.push(`(killed after ${Math.round(delay)} ms, ${await doing})`)
    await this.open()
    this.left = await this.contents()
    const present = [...this.left.values(), ...this.names()]
    // Compared by value, whatever tab it is in now. Empty scenes are left out, as there is nothing
    // of them to lose.
    const gone = [...before.values(), ...named].filter((each) => each && !present.includes(each))
    const thrown = (await this.trash()).filter((name) => !trash.includes(name))
    // What was just brought back has left the list already.
    this.thrown.length = Math.min(length, this.thrown.length)
    this.thrown.push(...thrown.map((file) => ({ file, held: gone })))
    // A tab that is missing counts as unchanged here, because `gone` has its scene already. Only
    // tabs that are still there with another scene are meant.
    const changed = [...before].filter(([id, held]) => (this.left?.get(id) ?? held) !== held)
    // One deed, and whatever the agent was at.
    if (new Set(changed.map(([id]) => id.split('/', 1)[0])).size > atWork + 1)
      throw new Error(`Changed: ${changed.map(([id]) => id)}`)
    // A tab that changed usually leaves its former scene in `gone` too, so that many losses are
    // explained. With one tab edited, one gone and one changed are fine; if another tab's scene
    // vanished as well, two against one calls for a new file in the trash.
    if (gone.length > changed.length && thrown.length === 0) throw new Error(`Gone: ${gone.join().slice(0, 80)}`)
  }

  /**
   * Styles and packs have no entry in `contents`, so their names stand for them when something is
   * deleted or brought back.
   */
  private names = () => [
    ...this.snapshot.brands!.map(({ name }) => name),
    ...this.snapshot.packs!.map(({ title }) => title!),
  ]

  /** Each gives the beginnings of the ids of what it may change. */
  private readonly deeds: Readonly<Record<string, () => Promise<readonly string[]>>> = {
    nameChat: async () => {
      const { id } = this.chat()
      await this.window.invoke('renameDesign', { id, title: `Chat ${this.number()}` })
      return [id]
    },
    nameTab: async () => {
      const { id, tabId } = this.tab()
      await this.window.invoke('tabRename', { id, tabId, name: `Tab ${this.number()}` })
      return []
    },
    // The copy gets keys that weren't there before, so nothing has to be exempted, and the chat it
    // was made from must stay as it is.
    duplicateChat: async () => {
      if (this.snapshot.documents.length < mostChats)
        await this.window.invoke('duplicateDesign', { id: this.chat().id })
      return []
    },
    duplicateTab: async () => {
      await this.window.invoke('tabDuplicate', this.tab())
      return []
    },
    duplicateStyle: async () => {
      const style = this.one(this.snapshot.brands!)
      if (style && this.snapshot.brands!.length < 8) await this.window.invoke('brandDuplicate', { id: style.id })
      return []
    },
    openStyle: async () => {
      const style = this.one(this.snapshot.brands!)
      if (style) await this.window.invoke('styleOpen', { id: style.id })
      return []
    },
    designWithStyle: async () => {
      const style = this.one(this.snapshot.brands!)
      const { id, tabId } = this.tab()
      if (style) await this.window.invoke('setDesignBrand', { id, tabId, brandId: style.id })
      return [id]
    },
    useStyle: async () => this.change((address, styleFile) => (/\.ttf$/.test(address) ? styleFile : address)),
    // Makes one chat depend on a file of another, so that deleting the other later puts the
    // borrowed address to the test. If the other chat names no picture, the scene is saved with
    // the addresses it had.
    borrowPicture: async () => {
      const other = this.chat()
      const picture = [...JSON.stringify(await this.design(other.id)).matchAll(/brisel:\/\/asset\/[^"]*\.png/g)][0]?.[0]
      return this.change((address) => (picture && /\.png$/.test(address) ? picture : address))
    },
    useTemplate: async () => {
      const template = this.one(this.snapshot.packs?.flatMap(({ templates }) => templates ?? []) ?? [])
      if (template) await this.window.invoke('packTemplate', template as { source: string; item: string })
      return []
    },
    openSaved: async () => {
      const saved = this.one(await this.window.invoke('libraryDesigns'))
      if (saved) await this.window.invoke('openLibraryDesign', saved)
      return []
    },
    beginChat: async () => {
      if (this.snapshot.documents.length >= mostChats) return []
      const designMode = this.one(['manual', undefined] as const)
      const { id, workingTabId } = await this.window.invoke('create', { title: 'Market', designMode })
      await this.ask({ id, tabId: workingTabId! }, 'A flyer for the market on 4 April')
      return [id]
    },
    askAgent: async () => {
      const tab = this.tab()
      await this.ask(tab, this.one(['Make the headline smaller', 'Show me other versions', 'Make it as a story too'])!)
      return [tab.id]
    },
    agentGoesOn: async () => {
      // Noted before the agent goes on: a job that finishes leaves the list, but its chat may have
      // changed all the same.
      const working = this.snapshot.runningJobs!.map(({ id }) => id)
      // From 0 to 59 steps, fewer if all jobs end sooner. A number of 725 gives 5.
      for (let count = this.number() % 60; count > 0 && this.snapshot.runningJobs!.length > 0; count--)
        await this.control({ do: 'step' })
      return working
    },
    approve: async () => {
      const working = this.snapshot.runningJobs!.map(({ id }) => id)
      const isWaiting = ({ id, tabs }: DesignSummary) => !working.includes(id) && tabs?.some(({ review }) => review)
      const waiting = this.one(this.snapshot.documents.filter(isWaiting))
      const tab = waiting?.tabs?.find(({ review }) => review)
      if (!waiting || !tab) return []
      await this.window.invoke('approveCheckpoint', { id: waiting.id, tabId: tab.id })
      return [waiting.id]
    },
    editVersion: async () => {
      const [id, variants] = this.one(Object.entries(this.snapshot.variants ?? {})) ?? []
      const variant = this.one(variants?.filter(({ kept, original }) => kept && !original) ?? [])
      if (!id || !variant) return []
      // The pages are saved twice over, so two become four. The edit concerns the kept version
      // alone; the scenes in the tabs have to stay as they were.
      const pages = JSON.parse(await this.read(variant.kept!))
      await this.window.invoke('keepVariantEdits', { id, variant: variant.id, pages: [...pages, ...pages], thumbs: [] })
      return []
    },
    takeElsewhere: async () => {
      if (this.snapshot.documents.length >= mostChats) return []
      const path = await this.window.invoke('export', { ...this.tab(), format: 'zelvan', page: 0 })
      await this.window.invoke('openDroppedFiles', { paths: [path!] })
      return []
    },
    installPack: async () => {
      const designs = (await this.window.invoke('libraryDesigns')).filter(({ thumbnail }) => thumbnail)
      const styles = this.snapshot.brands!.filter(({ pack }) => !pack)
      const design = this.one(designs)
      if (!design) return []
      const { path } = await this.window.invoke('packCreate', {
        ...{ op: 'save', id: 'made.here', version: `${this.packs++}.0.0`, title: 'Made here' },
        ...{ designs: [design.uri], styles: [this.one(styles)?.id ?? []].flat() },
        ...{ images: [], typefaces: true, colors: true },
      })
      await this.window.invoke('openDroppedFiles', { paths: [path] })
      const { id } = this.snapshot.packSheets!.at(-1)!
      await this.window.invoke('packConfirm', { id })
      const phaseOf = ({ packSheets }: Snapshot) => packSheets!.find((sheet) => sheet.id === id)!
      // Waits for the sheet to reach an end and takes the outcome from that very snapshot, before
      // the sheet is dismissed. The message is thrown on so that `step` can tell a refusal from a
      // failure by its words.
      const { phase, error } = phaseOf(await this.window.until((now) => /done|failed/.test(phaseOf(now).phase)))
      await this.window.invoke('packDismiss', { id })
      if (phase === 'failed') throw new Error(error!)
      return []
    },
    stopAgent: async () => {
      const { id } = this.chat()
      await this.window.invoke('stop', { id })
      return []
    },
    // Exempts nothing, so a closed tab must still be listed with its scene. The last open tab
    // can't be closed; `step` accepts that refusal.
    closeTab: async () => {
      await this.window.invoke('tabClose', this.tab())
      return []
    },
    reopenTab: async () => {
      await this.window.invoke('tabReopen', this.tab())
      return []
    },
    deleteTab: async () => {
      const { id, tabId } = this.tab()
      // Has to be read before the deletion. A style's tab has no entry, and `throwAway` drops the
      // undefined that comes of it.
      const held = (await this.contents()).get(`${id}/${tabId}`)
      await this.throwAway([held], () => this.window.invoke('tabDelete', { id, tabId }))
      return [`${id}/${tabId}`]
    },
    deleteChat: async () => {
      // Leaves at least three chats, so that `chat` and `tab` find something to pick.
      if (this.snapshot.documents.length < 4) return []
      const { id } = this.chat()
      const held = [...(await this.contents())].flatMap(([key, scene]) => (key.startsWith(id) ? [scene] : []))
      await this.throwAway(held, () => this.window.invoke('deleteDesign', { id }))
      return [id]
    },
    deleteSaved: async () => {
      const saved = this.one(await this.window.invoke('libraryDesigns'))
      if (!saved) return []
      const designs = await Promise.all(this.snapshot.documents.map(({ id }) => this.design(id)))
      // Tabs that show the saved design lose their scene with it. They are found beforehand, both
      // to know what the trash must hold and to exempt just them from the comparison.
      const holders = designs.flatMap(({ id, tabs }) =>
        (tabs ?? []).filter(({ designUri }) => designUri === saved.uri).map((tab) => `${id}/${tab.id}`),
      )
      const contents = await this.contents()
      await this.throwAway(
        holders.map((key) => contents.get(key)),
        () => this.window.invoke('libraryDesignDelete', { uri: saved.uri, title: saved.title }),
      )
      return holders
    },
    // No chat is exempted: designs that use the style must look the same without it, and
    // `contents` asks for each address they name.
    deleteStyle: async () => {
      const style = this.one(this.snapshot.brands!.filter(({ pack }) => !pack))
      if (style) await this.throwAway([style.name], () => this.window.invoke('brandDelete', { id: style.id }))
      return []
    },
    removePack: async () => {
      const pack = this.one(this.snapshot.packs ?? [])
      if (pack) await this.throwAway([pack.title!], () => this.window.invoke('packRemove', { id: pack.id }))
      return []
    },
    bringBack: async () => {
      await this.bringBack()
      return []
    },
    hoursPass: async () => {
      // Cleaning up may take only what nothing names any more, which the empty list below leaves
      // to the comparison and the address check.
      for (let hour = 0; hour < 3; hour++) await this.control({ do: 'cleanUp' })
      return []
    },
    startAgain: async () => {
      await this.host.close()
      await this.open()
      return []
    },
  }

  /** Saves a design with other addresses in it, as the editor does when something is taken from elsewhere. */
  private async change(changed: (address: string, styleFile: string) => string): Promise<readonly string[]> {
    const { id, tabId } = this.tab()
    const style = this.one(this.snapshot.brands!)
    const design = await this.window.invoke('tabOpen', { id, tabId })
    if (!design.scene || !design.config || !style) return []
    const { canvas } = await this.window.invoke('brandOpen', { id: style.id })
    // The first font file of the style, or its first logo if it has no fonts. With neither there
    // is nothing to take over, and the design isn't saved.
    const file = canvas!.fonts.flatMap(({ files }) => files)[0]?.file ?? canvas!.logo.logos[0]?.file
    if (!file) return []
    const blocks = new Blocks()
    // The scene is read into blocks and written out again, with its addresses passing through
    // `changed` on the way. The revision from `tabOpen` goes along with the save.
    const scene = sceneToText(blocks, makeScene(blocks, readText(design.scene)), {
      changeAddress: (address) => changed(address, brandFileUrl(style.id, file)),
    })
    const { revision, config } = design
    const format = { format: 'brisel-playground', version: 1 } as const
    await this.window.invoke('save', { id, tabId, revision, ...format, config, scene })
    return [`${id}/${tabId}`]
  }

  /**
   * Returns once the message is sent. The agent's work then advances through `control`, so later
   * deeds meet it halfway.
   */
  private async ask({ id, tabId }: { readonly id: string; readonly tabId: string }, text: string): Promise<void> {
    const modelKey = this.snapshot.providers!.models[0]!.key
    await this.window.invoke('send', { id, tabId, revision: 0, text, modelKey })
  }

  /**
   * The new trash file is found by listing the folder before and after the act. Undefined and
   * empty entries of `held` don't count: if nothing else was held, no file is required.
   */
  private async throwAway(held: readonly (string | undefined)[], act: () => Promise<unknown>): Promise<void> {
    const before = await this.trash()
    await act()
    const [file] = (await this.trash()).filter((name) => !before.includes(name))
    const whole = held.filter((each) => each !== undefined && each !== '')
    if (file) this.thrown.push({ file, held: whole as string[] })
    else if (whole.length > 0) throw new Error('Nothing of it is in the trash.')
  }

  private async bringBack(): Promise<void> {
    const thrown = this.one(this.thrown)
    if (!thrown) return
    this.done.push(`(${thrown.file})`)
    // The path is handed over first, because `import` is called without one.
    await this.control({ do: 'files', paths: [join(this.folder, 'trash', thrown.file)] })
    await this.window.invoke('import')
    // Comes after the import, so that an entry whose import was refused stays in the list for
    // another try.
    this.thrown.splice(this.thrown.indexOf(thrown), 1)
    // Looked for by contents and name, not by key, so it doesn't matter under which ids things
    // come back.
    const present = [...(await this.contents()).values(), ...this.names()]
    for (const each of thrown.held)
      if (!present.includes(each)) throw new Error(`${thrown.file} didn't bring back ${each.slice(0, 80)}`)
  }

  /** The scenes of all tabs, each of which has to be whole, with every address that it and its conversation name. */
  private async contents(): Promise<Contents> {
    const contents = new Map<string, string>()
    const designs = await Promise.all(this.snapshot.documents.map(({ id }) => this.design(id)))
    // From each address to whoever named it last, for the message. An address named many times is
    // asked for once.
    const addresses = new Map<string, string>()
    for (const design of designs) {
      for (const tab of design.tabs ?? []) {
        if (tab.kind === 'style') continue
        const shown = await this.window.invoke('tabOpen', { id: design.id, tabId: tab.id })
        const { scene, revision, designTrashedAt, error } = shown
        // A tab with a revision has been saved, so a missing scene is a loss, unless its design
        // lies in the trash.
        if (revision && !scene && !designTrashedAt) throw new Error(`${design.title}, ${tab.id}: ${error}`)
        contents.set(`${design.id}/${tab.id}`, scene ?? '')
        const letters = scene ? lettersOf(scene).replaceAll('workspace://', `brisel://asset/${design.id}/`) : ''
        for (const [address] of letters.matchAll(/brisel:\/\/[^"\\]+/g))
          addresses.set(address, `${design.title}, ${tab.id}`)
      }
      const variants = this.snapshot.variants?.[design.id]
      const pages = await Promise.all((variants ?? []).map(({ kept }) => (kept ? this.read(kept) : '')))
      const shown = pages.map((text) => lettersOfText(text).replaceAll('workspace://', `brisel://asset/${design.id}/`))
      // Joined into one text merely to be searched. Messages, versions and thumbnail may name
      // files that no tab shows any more.
      const told = JSON.stringify([design.messages, variants, design.thumbnail]) + shown
      for (const [address] of told.matchAll(/brisel:\/\/[^"\\]+/g)) addresses.set(address, design.title)
    }
    await Promise.all(
      [...addresses].map(async ([address, whose]) => {
        // HEAD tells whether the file is served without fetching it; what is in it isn't compared.
        const { ok } = await fetch(this.served(address), { method: 'HEAD' })
        if (!ok) throw new Error(`${whose} names ${address}, which is gone.`)
      }),
    )
    return contents
  }

  /**
   * Put together at each call, as a restart may bring another address and token.
   */
  private served = (address: string) => address.replace('brisel://', `${this.host.address}${this.host.token}/brisel/`)

  private read = async (address: string): Promise<string> => (await fetch(this.served(address))).text()

  private get snapshot(): Snapshot {
    return this.window.snapshot
  }

  /** With its messages, and without going there. */
  private design = (id: string): Promise<Design> => this.window.invoke('tabOpen', { id, tabId: this.tabsOf(id)[0]!.id })

  private tabsOf = (id: string) => this.snapshot.documents.find((each) => each.id === id)!.tabs!

  private chat = () => this.one(this.snapshot.documents)!

  private tab(): { readonly id: string; readonly tabId: string } {
    const { id } = this.chat()
    return { id, tabId: this.one(this.tabsOf(id))!.id }
  }

  /**
   * Until something is thrown away the folder may not exist, which counts as empty.
   */
  private trash = () => readdir(join(this.folder, 'trash')).catch((): string[] => [])

  /**
   * With four entries and 0.6 drawn, 2.4 is rounded down to index 2. An empty list gives
   * undefined, which callers have to expect.
   */
  private one = <Kind>(all: readonly Kind[]): Kind | undefined => all[Math.floor(this.random() * all.length)]

  private number = () => Math.floor(this.random() * 1000)

  /**
   * Goes to the host directly, past the window. A refused command throws with the host's own
   * words, so it can't pass unnoticed.
   */
  private async control(command: object): Promise<void> {
    const { address, token } = this.host
    const answer = await fetch(`${address}${token}/control`, { method: 'POST', body: JSON.stringify(command) })
    if (!answer.ok) throw new Error(await answer.text())
  }
}

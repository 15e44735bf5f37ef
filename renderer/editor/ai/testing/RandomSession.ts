/*
 * Plays random edits, AI runs, undo, changes of version and reloads on a real engine, does the
 * same to an `ExpectedDesign`, and compares the two after each deed. `play` leads two sessions
 * with one source of random numbers; `do` runs a deed, lets the editor and then the model settle,
 * and calls `check`. AI runs hang on promises that the session holds, so it decides when an answer
 * comes. Blocks go by their UUIDs, which are the names in a `Look`, since ids belong to one
 * engine.
 */
import { removeBackgroundFromFill } from 'ai-plugins/background-removal/testing'
import {
  CallbacksRegistry,
  createProviderGenerate,
  type GenerationProvider,
  type GenerationResult,
  hasImageFill,
  type ProviderAnswer,
  type QuickActionGenerate,
  type TextOutput,
} from 'ai-plugins/core'
import { createGenerationFlow, createQuickActionGenerate, promised } from 'ai-plugins/core/testing'
import { generateInto } from 'ai-plugins/plugins/testing'
import { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { fillOf, isTextBlock, mediumFileIn } from 'editor-kit/ui/design-rules'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { slideDeck } from '../../setups/slideDeck'
import { installVariants } from '../../variants/installVariants'
import { currentVariantId } from '../../variants/replacePagesWithVariant'
import { quietEditor } from '../../variants/testing/quietEditor'
import { capturePages, type VariantPage } from '../../variants/VariantPage'
import { variantsId } from '../../variants/VariantsPanel'
import { type UndecidedResult, UndecidedResults } from '../generation'
import { removeUnfinished } from '../removeUnfinished'
import { ExpectedDesign, type Look, type Run, whole } from './ExpectedDesign'

/**
 * A fragment such as `#ai4` is put behind it, which gives each picture an address of its own.
 * `expectSame` cuts the long part out of its messages.
 */
const picture =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

/** The design itself, and another version of it. */
const variants = ['itself', 'warm'] as const

/**
 * Somebody who edits a design, undoes and redoes, reloads the window and lets AI work meanwhile, as the random numbers have it. After
 * each deed the design, and what the next window makes of it, are compared with an `ExpectedDesign` that has gone through the same.
 *
 * A failure reads "session 7: the design is A, not B after …, write, undo". `SEED=7` plays that session again, and the deeds are the
 * methods below, the last of them at the end. A is what only the real design has, B what only the expected one has. "mine 3" was put
 * in by hand, "#ai4" by AI, and "#cut5" is without its ground. Find the first deed that had to do with the content in question: the
 * fault is often there, and shows only with an undo. Then decide who is right, the product or `ExpectedDesign`.
 */
export class RandomSession {
  readonly deeds: string[] = []
  /**
   * Made anew by each `open`, together with `trelvo` and `results`. That is why `begun` remembers
   * the engine in which a run started.
   */
  private engine!: TrelvoEngine
  private trelvo!: TrelvoEditorSDK
  private results!: UndecidedResults
  /**
   * Stands for the browser's storage. It belongs to the session and not to an engine, so it
   * outlives a reload; its keys are the names of blocks.
   */
  private readonly shelf = new Map<string, UndecidedResult>()
  private expected!: ExpectedDesign
  /** As the host has them. */
  private readonly variantPages = new Map<string, readonly VariantPage[]>()
  /**
   * What `showAgain` promised for the version that came last. `onTake` sets it, and
   * `chooseVariant` waits for it.
   */
  private given: Promise<readonly (readonly BlockId[])[]> = Promise.resolve([])
  private count = 0

  private constructor(
    private readonly random: () => number,
    /** Looks at what is stored. */
    private readonly reader: TrelvoEngine,
  ) {}

  /** Two designs in one window, as the person goes back and forth between them. */
  static async play(random: () => number, deeds: number): Promise<void> {
    const reader = await TrelvoEngine.init()
    const sessions = [new RandomSession(random, reader), new RandomSession(random, reader)]
    let present = sessions[0]!
    try {
      for (const session of sessions) await session.begin()
      for (let count = 0; count < deeds; count++) {
        // One deed in ten draws a session, and half of these draws give the present one again, so
        // about one deed in twenty changes over.
        if (random() < 0.1) present = sessions[random() < 0.5 ? 0 : 1]!
        await present.act()
      }
      // The loop assigns the outer `present`, so that a failure in `end` is told with the deeds of
      // the session in which it happened.
      for (present of sessions) await present.end()
    } catch (cause) {
      throw new Error(`${cause}\nafter ${present.deeds.slice(-15).join(', ')}`, { cause })
    } finally {
      // If the first `begin` fails, the second session has no engine yet.
      for (const { engine } of sessions) engine?.dispose()
      reader.dispose()
    }
  }

  private async begin(): Promise<void> {
    await this.open()
    const { block, scene, editor } = this.engine
    block.appendChild(scene.create(), block.create('page'))
    for (const kind of ['text', 'text', 'picture'] as const) this.make(kind)
    await Promise.resolve()
    editor._update()
    // Made only after the update, from what the design holds by then: these first blocks are the
    // state behind which no undo leads.
    this.expected = new ExpectedDesign(lookOf(this.engine), variants)
    for (const variant of variants) this.variantPages.set(variant, await capturePages(this.engine))
    this.offerVariants()
  }

  private async act(): Promise<void> {
    // A method that is listed more often is drawn more often: `write` has 3 of the 25 places,
    // `cancel` has one.
    const deeds = [
      ...[this.write, this.write, this.write, this.add, this.copy, this.copyPage, this.remove],
      ...[this.undo, this.undo, this.undo, this.redo, this.redo],
      ...[this.improve, this.improve, this.makeVersion, this.generate, this.generate, this.cutOut, this.cutOut],
      ...[this.answer, this.answer, this.answer, this.cancel, this.decide, this.decide],
    ]
    const chance = this.random()
    // Mostly while something waits: that is what might get lost.
    const toVariant = this.expected.hasRuns ? 0.2 : 0.03
    // A chance of 0.01 reloads the window. One of 0.1 takes the other version while a run is among
    // the steps, and otherwise draws from the list.
    await this.do(chance < 0.02 ? this.reopen : chance < toVariant ? this.chooseVariant : this.pick(deeds)!)
  }

  /** Undone to the beginning and done again to the end, the design is the same, with each state on the way. */
  private async end(): Promise<void> {
    const { expected } = this
    // Stopped first, so that no answer changes the steps during the walk below. The list is a
    // copy, because each run leaves the set when it ends.
    for (const run of [...expected.runs]) await this.stop(run)
    while (expected.canRedo) await this.do(this.redo)
    const last = expected.shown
    while (expected.canUndo) await this.do(this.undo)
    while (expected.canRedo) await this.do(this.redo)
    // This compares the model with itself. The real design was compared with it by `check` after
    // each step of the way.
    expectSame(expected.shown, last, 'the end')
  }

  private async do(deed: () => unknown): Promise<void> {
    // Noted before the deed runs, so that one that throws is the last in the report. The deeds are
    // drawn as bare methods, hence `call` in the next line.
    this.deeds.push(deed.name)
    await deed.call(this)
    await this.settle()
    this.expected.settle()
    await this.check()
  }

  /** What the person puts somewhere by themselves. */
  private write(): void {
    const name = this.pick([...this.look.keys()])
    // `fill` changes the real block and returns its new content for the model. In a block that
    // waits for a result this differs from `madeWith`, so the result won't show there.
    if (name !== undefined) this.step(new Map(this.look).set(name, this.fill(this.idOf(name))))
  }

  private add(): void {
    const id = this.make(this.pick(['text', 'picture'] as const)!)
    this.step(new Map([...this.look, [this.nameOf(id), contentOf(this.engine, id)]]))
  }

  private copy(): void {
    const original = this.pick([...this.look.keys()])
    if (original === undefined) return
    const copy = this.engine.block.duplicate(this.idOf(original))
    this.step(new Map([...this.look, this.copied(original, copy)]))
  }

  private copyPage(): void {
    const { block } = this.engine
    const [page, ...others] = block.findByType('page')
    if (page === undefined || others.length > 1) return
    const originals = block.getChildren(page).map((id) => this.nameOf(id))
    // A look knows no empty pages, and one of mere places is empty once their runs are cancelled.
    if (originals.every((name) => this.expected.isPlace(name))) return
    // Copies are paired with their originals by their order in the page.
    const copies = block.getChildren(block.duplicate(page))
    this.step(new Map([...this.look, ...originals.map((name, at) => this.copied(name, copies[at]!))]))
  }

  private remove(): void {
    const name = this.pick([...this.look.keys()])
    if (name === undefined) return
    const left = new Map(this.look)
    left.delete(name)
    this.engine.block.destroy(this.idOf(name))
    this.step(left)
  }

  private undo(): void {
    const { block, editor } = this.engine
    // Undo is called even if there is nothing to take back, and then both sides have to stay as
    // they are.
    expectSame(editor.canUndo(), this.expected.canUndo, 'whether something can be undone')
    // What is selected must make no difference to an undo.
    block.select(this.pick(block.findAll())!)
    editor.undo()
    this.expected.undo()
  }

  private redo(): void {
    const { editor } = this.engine
    expectSame(editor.canRedo(), this.expected.canRedo, 'whether something can be done again')
    editor.redo()
    this.expected.redo()
  }

  /** Words, or a picture, of which the person decides whether they stay. */
  private async improve(): Promise<void> {
    // Two draws may hit the same block. Two different texts are improved together; in all other
    // cases only the first block is.
    const [first, second] = [this.pickReady(), this.pickReady()]
    if (first === undefined) return
    const areTexts = [first, second].every((name) => name && isTextBlock(this.engine, this.idOf(name)))
    const blocks = areTexts && first !== second ? [first, second!] : [first]
    this.expected.takeOver(blocks)
    const run = await this.ask('suggestion', blocks, (generate) => generate({}))
    // Unlike `step` this leaves what was undone in place, so it can still be done again while AI
    // works.
    this.expected.begin(run)
  }

  /** A copy is made for the result, which comes into it by itself. */
  private async makeVersion(): Promise<void> {
    const original = this.pickReady()
    if (original === undefined) return
    const copy = this.engine.block.duplicate(this.idOf(original))
    const copied = [this.nameOf(copy), contentOf(this.engine, copy)] as const
    this.step(new Map([...this.look, copied]), false)
    const run = await this.ask('version', [copied[0]], (generate) =>
      generateInto(
        { engine: this.engine, generate } as never,
        () => ({ made: copy, target: copy }),
        async () => ({}),
      ),
    )
    // The run isn't among the steps. It is tied to the copy, and its result shows there as long as
    // the block has the content it was made with.
    this.expected.fillLater(copied[0], run)
  }

  private async cutOut(): Promise<void> {
    const { engine, trelvo } = this
    const name = this.pickReady()
    if (name === undefined || isTextBlock(engine, this.idOf(name))) return
    this.expected.takeOver([name])
    const given = `${picture}#cut${++this.count}`
    const answer = promised<string>()
    // A picture may be held as a single address or as a source set, as in `fill`, so there is an
    // answer for both, and both wait for the same promise.
    const sources = [{ uri: given, width: 1, height: 1 }]
    const ended = removeBackgroundFromFill(trelvo, this.idOf(name), {
      type: 'custom',
      processImageFileURI: () => answer.promise,
      processSourceSet: () => answer.promise.then(() => sources),
    })
    const run = this.begun({
      way: 'cutOut',
      blocks: [name],
      madeWith: this.expected.shown.get(name)!,
      // A bad answer rejects the promise and through `Promise.all` also `ended`. `begun` makes the
      // status 'error' of it, and `finish` withdraws the cut-out.
      answer: (isGood) => (isGood ? answer.resolve(given) : answer.reject(new Error('Too large'))),
      // There is no button for it.
      cancel: () => answer.reject(new Error('')),
      ended: Promise.all([answer.promise, ended]).then(() => ({ status: 'success' }) as GenerationResult),
      given,
    })
    this.expected.begin(run)
  }

  /** A picture or film whose place is there at once. */
  private async generate(): Promise<void> {
    const before = this.engine.block.findByType('graphic')
    const kind = this.pick(['image', 'video'] as const)!
    const size = { width: 50, height: 50, duration: 2, label: '' }
    const url = `${picture}#ai${++this.count}`
    const answer = promised<ProviderAnswer>()
    const asked = promised<void>()
    const controller = new AbortController()
    const flow = createGenerationFlow({
      kind,
      generate: this.asked(kind, () => {
        asked.resolve()
        return answer.promise
      }),
      userFlow: 'placeholder',
      getBlockInput: async () => ({ [kind]: size }),
      abortSignal: controller.signal,
      trelvo: this.trelvo,
      debug: false,
    })
    const ended = flow({})
    // By the time the provider is asked, the place is in the design. It is found as the one
    // graphic that wasn't there before.
    await asked.promise
    const place = this.nameOf(this.engine.block.findByType('graphic').find((id) => !before.includes(id))!)
    const run = this.begun({
      way: 'place',
      blocks: [place],
      madeWith: '',
      // Here a failure is an answer with an error in it, not a rejection. If the run ends as an
      // error, the model keeps the empty place; only a cancelled run takes it away.
      answer: (isGood) => answer.resolve(isGood ? { kind, url } : new Error('Out of paint')),
      cancel: () => controller.abort(),
      ended,
      given: url,
    })
    this.expected.fillLater(place, run)
    this.step(new Map([...this.look, [place, '']]), false)
  }

  private async answer(): Promise<void> {
    const run = this.pick([...this.expected.runs])
    // Four of five answers are good. Waiting for `ended` lets `finish` tell the model before `do`
    // compares.
    run?.answer(this.random() < 0.8)
    await run?.ended
  }

  private async cancel(): Promise<void> {
    const run = this.pick([...this.expected.runs])
    if (run) await this.stop(run)
  }

  private stop(run: Run): Promise<void> {
    // Set before the run is cancelled, because `finish` reads it to tell the person's own
    // cancelling from an abort with another cause.
    run.isCancelled = true
    run.cancel()
    return run.ended
  }

  private decide(): void {
    const { look } = this
    const run = this.pick(this.expected.waiting)
    // Blocks may have been deleted while the result waited. If none is left, there is nothing to
    // decide.
    const blocks = run?.blocks.filter((name) => look.has(name)) ?? []
    if (!run || blocks.length === 0) return
    const callbacks = CallbacksRegistry.of(this.trelvo).get(this.idOf(blocks[0]!)).applyCallbacks!
    // Now and then `onBefore` is called first. The model doesn't hear of it, so it must not change
    // what comes of the decision.
    if (this.random() < 0.3) callbacks.onBefore()
    const isWanted = this.random() < 0.5
    if (isWanted) callbacks.onApply()
    else callbacks.onCancel()
    this.expected.decide(run, blocks, isWanted)
  }

  /** Every version is found as it was left. */
  private async chooseVariant(): Promise<void> {
    const { engine, expected } = this
    const present = currentVariantId(engine) ?? 'itself'
    const next = variants.find((variant) => variant !== present)!
    // The order of the blocks is read before the change and again after it. The blocks of the next
    // version have other names, so only their place in the order tells which is which.
    const left = expected.leaveVariant([...lookOf(engine).keys()])
    await engine.asset.apply(variantsId, { id: next })
    const waiting = expected.takeVariant(next, [...lookOf(engine).keys()], present, left)
    this.suggestAgain(await this.given, waiting)
  }

  private offerVariants(): void {
    const { engine, variantPages } = this
    installVariants(quietEditor(engine), {
      setup: slideDeck,
      notice: (text) => {
        throw new Error(text)
      },
      around: (read) => read(),
      render: async () => null,
      keep: async (variant, pages) => variantPages.set(variant ?? 'itself', pages),
      onLeave: (shown) => this.results.leave(shown),
      onTake: (shown) => {
        // Only started here: the model has to take the version over before `suggestAgain` can
        // compare the names.
        this.given = this.results.showAgain(shown)
      },
    }).set(
      variants.map((id) => ({
        id,
        name: id,
        status: 'ready',
        batch: '',
        original: id === 'itself',
        kept: `data:application/json,${encodeURIComponent(JSON.stringify(variantPages.get(id)))}`,
      })),
    )
  }

  /** The window is reloaded, or crashes after it has stored the design. */
  private async reopen(): Promise<void> {
    const text = await this.engine.scene.saveToString()
    // `waiting` is worked out from the steps, so it has to be read before `expected.reopen` clears
    // them.
    const { runs, waiting } = this.expected
    this.engine.dispose()
    // The answers come when the engine is gone already. Each run still leaves `runs`, but `begun`
    // doesn't call `finish` for it.
    for (const run of [...runs]) {
      run.answer(true)
      await run.ended
    }
    await this.open()
    await this.engine.scene.loadFromString(text)
    removeUnfinished(this.engine)
    this.expected.reopen()
    // A new history makes sure that loading and tidying up can't be undone, just as the reopened
    // model starts with a single state.
    this.engine.editor.setActiveHistory(this.engine.editor.createHistory())
    this.suggestAgain(await this.results.showAgain(), waiting)
    this.offerVariants()
  }

  private suggestAgain(given: readonly (readonly BlockId[])[], waiting: readonly Run[]): void {
    const { look } = this
    const names = given.flat().map((id) => this.nameOf(id))
    const expected = waiting.flatMap(({ blocks }) => blocks.filter((name) => look.has(name)))
    // Only the names are compared here. The loop then gives each run the blocks that the product
    // has put together for it.
    expectSame(new Set(names), new Set(expected), 'what is suggested again')
    for (const ids of given) {
      const blocks = ids.map((id) => this.nameOf(id))
      const run = waiting.find((each) => blocks.some((name) => each.blocks.includes(name)))
      if (!run) throw new Error('A result has come back that nobody waits for')
      this.expected.move(run, blocks)
    }
  }

  /**
   * Starts a quick action whose answer is held back, and returns once the provider has been asked,
   * so the deed ends with the run still under way. `start` gets the `generate` function and
   * decides how it is used.
   */
  private async ask(
    way: 'suggestion' | 'version',
    blocks: readonly string[],
    start: (generate: QuickActionGenerate) => Promise<GenerationResult>,
  ): Promise<Run> {
    const ids = blocks.map((name) => this.idOf(name))
    const kind = isTextBlock(this.engine, ids[0]!) ? 'text' : 'image'
    const given = `${kind === 'text' ? '' : picture}#ai${++this.count}`
    const answer = promised<void>()
    const asked = promised<void>()
    async function* write(): AsyncGenerator<TextOutput, void, void> {
      yield { kind: 'text', text: 'half' }
      await answer.promise
      yield { kind: 'text', text: given }
    }
    const generate = this.asked(kind, async () => {
      asked.resolve()
      if (kind === 'text') return write()
      await answer.promise
      return { kind, url: given }
    })
    // Its own `generate` would only give an error. The answers come from the `generate` above,
    // which is handed over beside it.
    const provider = providerOf(kind, async () => new Error())
    const madeWith = contentOf(this.engine, ids[0]!)
    const ended = start(
      createQuickActionGenerate({
        trelvo: this.trelvo,
        blockIds: ids,
        providerInitializationResult: { provider, generate },
        quickAction: { type: 'quick', id: 'improve', kind, render() {} },
        confirmation: way === 'suggestion',
        lock: way === 'suggestion',
        close() {},
        debug: false,
      }),
    )
    await asked.promise
    return this.begun({
      way,
      blocks,
      madeWith,
      answer: (isGood) => (isGood ? answer.resolve() : answer.reject(new Error('Line cut'))),
      cancel: () => CallbacksRegistry.of(this.trelvo).get(ids[0]!).onCancelGeneration?.(),
      ended: ended.then((result) => {
        // Comes before `finish` in the chain, so that the product has been told of the result when
        // the model hears of it.
        if (way === 'suggestion' && result.status === 'success') this.results.note(ids)
        return result
      }),
      given,
    })
  }

  /**
   * Adds a run to the model and follows it to its end. A generation that rejects becomes the
   * status 'error', so a failed one doesn't stop the session by itself.
   */
  private begun({
    ended,
    given,
    ...rest
  }: Omit<Run, 'ended'> & { readonly ended: Promise<GenerationResult>; readonly given: string }): Run {
    const { engine } = this
    const run: Run = {
      ...rest,
      ended: ended
        .then(({ status }) => status)
        .catch(() => 'error' as const)
        .then((status) => {
          // `run` is named within its own initializer, which works because this callback runs
          // later.
          this.expected.runs.delete(run)
          // During `reopen`, `this.engine` is still the disposed one, so comparing engines isn't
          // enough: `block` is looked for, too.
          if (engine === this.engine && 'block' in engine) this.expected.finish(run, status, given)
        }),
    }
    this.expected.runs.add(run)
    return run
  }

  private step(look: Look, isOwn = true): void {
    // For versions and places the session adds no undo step to the engine, as the model counts on
    // the generation code for it. The model gets its step in both cases.
    if (isOwn) this.engine.editor.addUndoStep()
    this.expected.step(look)
  }

  /** What stands in the design, on the canvas and in the next window is what the person has made of them. */
  private async check(): Promise<void> {
    const { engine, reader } = this
    const { shown, waiting } = this.expected
    expectSame(lookOf(engine), shown, 'the design')
    const suggested = waiting.flatMap(({ blocks, result }) =>
      blocks.flatMap((name) => (shown.has(name) ? [[name, result!] as const] : [])),
    )
    const { block } = engine
    const standIns = [...shown.keys()].flatMap((name) => {
      const standIn = block.getStandIn(this.idOf(name))
      const isThere = standIn !== null && block.getState(standIn).type === 'Ready'
      return isThere ? [[name, contentOf(engine, standIn)] as const] : []
    })
    expectSame(new Map(standIns), new Map(suggested), 'what is suggested')
    // The shelf may also hold results for blocks that were deleted or belong to the other version.
    // They don't count here.
    const kept = [...this.shelf.keys()].filter((name) => shown.has(name))
    expectSame([...kept].sort(), suggested.map(([name]) => name).sort(), 'what the next window suggests')
    // The stored text is loaded into another engine, so that tidying up there leaves the design
    // itself alone.
    await reader.scene.loadFromString(await engine.scene.saveToString())
    removeUnfinished(reader)
    expectSame(lookOf(reader), whole(shown), 'what the next window shows')
  }

  private async open(): Promise<void> {
    this.engine = await TrelvoEngine.init()
    this.trelvo = { engine: this.engine, ui: { showNotification() {} } } as unknown as TrelvoEditorSDK
    const { shelf } = this
    const kept = {
      all: async () => [...shelf.values()],
      put: async (result: UndecidedResult) => shelf.set(result.block, result),
      remove: async (block: string) => shelf.delete(block),
    }
    this.results = new UndecidedResults(this.trelvo, kept, () => {})
  }

  private async settle(): Promise<void> {
    // An update may set off work that ends only after further timers and promises, so both take
    // turns. Six rounds are a fixed number; nothing checks whether work is left.
    for (let count = 0; count < 6; count++) {
      await new Promise((resolve) => setTimeout(resolve))
      this.engine.editor._update()
    }
  }

  private get look(): Look {
    return this.expected.look
  }

  private asked(kind: GenerationProvider['kind'], generate: () => Promise<ProviderAnswer>) {
    const { engine, trelvo } = this
    return createProviderGenerate({ provider: providerOf(kind, generate), trelvo, engine })
  }

  private copied(original: string, copy: BlockId): readonly [string, string] {
    const name = this.nameOf(copy)
    this.expected.copyPlace(original, name)
    return [name, this.look.get(original)!]
  }

  private make(kind: 'text' | 'picture'): BlockId {
    const { block } = this.engine
    const id = block.create(kind === 'text' ? 'text' : 'graphic')
    if (kind === 'picture') {
      block.setShape(id, block.createShape('rect'))
      block.setFill(id, block.createFill('image'))
    }
    this.fill(id)
    block.appendChild(block.findByType('page')[0]!, id)
    return id
  }

  private fill(id: BlockId): string {
    const { block } = this.engine
    const own = `mine ${++this.count}`
    if (isTextBlock(this.engine, id)) {
      block.setString(id, 'text/text', own)
      return own
    }
    const uri = `${picture}#${own}`
    const fill = fillOf(this.engine, id)!
    const [single, set] = hasImageFill(this.engine, id)
      ? (['fill/image/imageFileURI', 'fill/image/sourceSet'] as const)
      : (['fill/video/fileURI', 'fill/video/sourceSet'] as const)
    const isSet = this.random() < 0.5
    // One of the two properties gets the picture and the other is emptied, so that nothing of the
    // former content remains beside the new one.
    block.setSourceSet(fill, set, isSet ? [{ uri, width: 1, height: 1 }] : [])
    block.setString(fill, single, isSet ? '' : uri)
    return uri
  }

  /** Something that AI may change now. */
  private pickReady(): string | undefined {
    const { engine } = this
    const isReady = (name: string) => {
      const id = this.idOf(name)
      const isKnown = isTextBlock(engine, id) || (hasImageFill(engine, id) && contentOf(engine, id) !== '')
      return isKnown && engine.block.getStandIn(id) === null && engine.block.getState(id).type === 'Ready'
    }
    return this.pick([...this.look.keys()].filter(isReady))
  }

  private idOf(name: string): BlockId {
    const { block } = this.engine
    // Looked up anew each time, because the ids of blocks don't outlast their engine while the
    // names are stored with the scene.
    return ['text', 'graphic'].flatMap((type) => block.findByType(type)).find((id) => block.getUUID(id) === name)!
  }

  private nameOf(id: BlockId): string {
    return this.engine.block.getUUID(id)
  }

  private pick<Item>(items: readonly Item[]): Item | undefined {
    // With three items, 0.5 gives the second one. An empty list gives `undefined`, but uses up a
    // random number all the same.
    return items[Math.floor(this.random() * items.length)]
  }
}

const providerOf = (kind: GenerationProvider['kind'], generate: () => Promise<ProviderAnswer>): GenerationProvider =>
  ({ id: kind, kind, input: { quickActions: { supported: { improve: true } } }, output: { generate } }) as never

/**
 * Gives '' for a picture or film that has no file yet, which is how a `Look` tells an empty place.
 */
const contentOf = (engine: TrelvoEngine, id: BlockId): string =>
  isTextBlock(engine, id) ? engine.block.getString(id, 'text/text') : mediumFileIn(engine, id)!

/**
 * Goes page by page and in the order of the children, on which `chooseVariant` relies to pair the
 * blocks of two versions.
 */
const lookOf = (engine: TrelvoEngine): Look =>
  new Map(
    engine.block
      .findByType('page')
      .flatMap((page) => engine.block.getChildren(page))
      .map((id) => [engine.block.getUUID(id), contentOf(engine, id)]),
  )

function expectSame(given: unknown, expected: unknown, what: string): void {
  // Maps and sets are compared entry by entry, in whatever order. An array counts as a single
  // part, so its order matters, which is why `check` sorts the names.
  const parts = (value: unknown) =>
    [...(value instanceof Map || value instanceof Set ? value : [value])].map((part) =>
      JSON.stringify(part).replaceAll(picture, ''),
    )
  const [is, should] = [parts(given), parts(expected)]
  const differences = [is.filter((part) => !should.includes(part)), should.filter((part) => !is.includes(part))]
  if (differences.some(({ length }) => length > 0)) throw new Error(`${what} is ${differences.join(', not ')}`)
}

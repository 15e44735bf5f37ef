/*
 * Plays a random editing session in a real engine and keeps a plain model beside it: a list of
 * states and an index into that list. `play` makes two engines, `begin` lays the first state,
 * `act` picks one deed at a time, and `end` walks the whole history back and forth. After a deed,
 * `check` compares engine and model, and then the saved design as the second engine loads it. AI
 * runs stay open in `runs` from one deed to the next, so their answers fall among edits, undos and
 * removals.
 */
import { dequal } from 'dequal'
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GenerationProvider, ProviderAnswer, TextOutput } from '../contract'
import { createGenerationFlow } from '../flows/createGenerationFlow'
import { createQuickActionGenerate } from '../quick-actions/run/createQuickActionGenerate'
import { CallbacksRegistry } from '../registries'
import { createProviderGenerate } from '../run'
import { promised } from './promised'

const picture =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

/** What stands in a design, by the lasting names of its blocks. */
type Look = ReadonlyMap<string, string>

interface Run {
  /** An answer comes, or it fails. */
  readonly answer: (isGood: boolean) => void
  readonly cancel: () => void
  /**
   * Awaited without a catch by `answer`, `cancel` and `end`, so a rejection here fails the
   * session.
   */
  readonly ended: Promise<unknown>
}

/**
 * Somebody who edits a design, undoes and redoes, and lets AI work on it meanwhile, as the random numbers have it. After each deed the
 * design that would be stored is compared with what they have made of it.
 */
export class RandomSession {
  /**
   * The names of the deeds so far; the last fifteen go into the message of a failure.
   */
  readonly deeds: string[] = []
  private readonly trelvo: EditorObject
  private page: BlockId = 0
  /** Everything that can be undone and done again; `at` is the state at hand. */
  private states: Look[] = []
  /**
   * Once `begin` is through, this stays an index into `states`, from 0 to the last one.
   */
  private at = 0
  private readonly runs = new Set<Run>()
  /** Blocks that were made for a result, as long as nobody knows what becomes of it. */
  private readonly awaited = new Set<BlockId>()
  /**
   * Goes into the words of edits and results, such as `mine 1` and `ai 2`, so that no two of them
   * can be mistaken for each other.
   */
  private count = 0

  private constructor(
    private readonly engine: TrelvoEngine,
    /** Opens what is stored, as the next window would. */
    private readonly next: TrelvoEngine,
    private readonly random: () => number,
  ) {
    // Runs and `CallbacksRegistry.of` must be handed this same object, or the session wouldn't
    // find the callbacks that its runs leave.
    this.trelvo = { engine, ui: { showNotification() {} } } as unknown as EditorObject
  }

  static async play(random: () => number, deeds: number): Promise<void> {
    const [engine, next] = await Promise.all([TrelvoEngine.init(), TrelvoEngine.init()])
    const session = new RandomSession(engine, next, random)
    try {
      await session.begin()
      for (let count = 0; count < deeds; count++) await session.act()
      await session.end()
    } catch (cause) {
      throw new Error(`${cause}\nafter ${session.deeds.slice(-15).join(', ')}`, { cause })
    } finally {
      engine.dispose()
      next.dispose()
    }
  }

  private async begin(): Promise<void> {
    const { block, scene, editor } = this.engine
    this.page = block.create('page')
    block.appendChild(scene.create(), this.page)
    for (let count = 0; count < 3; count++) this.addText()
    await Promise.resolve()
    editor._update()
    // The first state is read from the engine, with the three texts in it. They get no undo step,
    // for `undo` expects that nothing can be undone while `at` is 0.
    this.states = [lookOf(this.engine)]
  }

  private async act(): Promise<void> {
    // Chances go by how often a deed is listed: 2 in 17 for `write`, 1 in 17 for `add`. A deed
    // that finds nothing to work on does nothing.
    const deeds = [
      this.write,
      this.write,
      this.add,
      this.remove,
      this.undo,
      this.undo,
      this.redo,
      this.improve,
      this.improve,
      this.answer,
      this.answer,
      this.cancel,
      this.decide,
      this.decide,
      this.undoAtResult,
      this.generate,
      this.makeVersion,
    ]
    const deed = this.pick(deeds)!
    // Noted before it runs, so that a deed that fails is the last one named.
    this.deeds.push(deed.name)
    await deed.call(this)
    await this.check()
  }

  /** Undone to the beginning and done again to the end, the design is the same, with each state on the way. */
  private async end(): Promise<void> {
    // Cancelled and awaited from one copy, since runs leave the set as they end.
    const runs = [...this.runs]
    for (const run of runs) run.cancel()
    await Promise.all(runs.map(({ ended }) => ended))
    this.deeds.push('end')
    await this.check()
    while (this.at < this.states.length - 1) await this.redo()
    // Taken at the newest state, because the walk below ends there again. The whole stored text is
    // compared, which is stricter than a `Look`.
    const last = await this.engine.scene.saveToString()
    while (this.at > 0) {
      await this.undo()
      await this.check()
    }
    while (this.at < this.states.length - 1) {
      await this.redo()
      await this.check()
    }
    expectSame(await this.engine.scene.saveToString(), last, 'the end')
  }

  private write(): void {
    const text = this.pick(this.texts())
    if (text !== undefined) this.edit(text, `mine ${++this.count}`)
  }

  private add(): void {
    const text = this.addText()
    this.step(new Map([...this.state, [this.nameOf(text), 'new']]))
  }

  private remove(): void {
    const { block } = this.engine
    // Any child of the page may go, also one whose run is still open, so results can come for
    // blocks that are no longer there.
    const removed = this.pick(block.getChildren(this.page))
    if (removed === undefined) return
    const left = new Map(this.state)
    left.delete(this.nameOf(removed))
    block.destroy(removed)
    this.step(left)
  }

  private async undo(): Promise<void> {
    const { block, editor } = this.engine
    // With the page selected, the undo is expected to take back the last step; `undoAtResult`
    // selects a text to aim at its result instead.
    block.select(this.page)
    expectSame(editor.canUndo(), this.at > 0, 'whether something can be undone')
    editor.undo()
    // The undo is also tried at the very first state, where it must change nothing.
    this.at = Math.max(0, this.at - 1)
    await this.settle()
  }

  private async redo(): Promise<void> {
    const { editor } = this.engine
    expectSame(editor.canRedo(), this.at < this.states.length - 1, 'whether something can be done again')
    editor.redo()
    this.at = Math.min(this.states.length - 1, this.at + 1)
    await this.settle()
  }

  /** A text action whose result waits for a decision. */
  private async improve(): Promise<void> {
    // A text that already has a result standing in for it isn't asked for another.
    const text = this.pick(this.texts().filter((id) => this.engine.block.getStandIn(id) === null))
    if (text === undefined) return
    this.engine.block.select(text)
    // No state is added: until somebody decides, the design must look and be stored as before.
    this.askForText(text, {})
    await this.settle()
  }

  /** A copy is made for the result, which comes into it by itself. */
  private async makeVersion(): Promise<void> {
    const { block } = this.engine
    const original = this.pick(this.texts())
    if (original === undefined) return
    const copy = block.duplicate(original)
    const name = this.nameOf(copy)
    this.step(new Map([...this.state, [name, this.state.get(this.nameOf(original))!]]))
    // From here on `texts` leaves the copy out, so that no other deed writes into it before its
    // result is there.
    this.awaited.add(copy)
    const text = `ai ${++this.count}`
    const run = this.askForText(copy, { areNew: true, text })
    // Success adds no state but rewrites those that have the copy: a copy of `mine 3` reads `ai 4`
    // in each of them. After a failure it keeps the words of the original. This is hooked up
    // before anyone else can await `ended`, so the states are right when `answer` goes on to its
    // check.
    run.ended.then((status) => {
      this.awaited.delete(copy)
      if (status !== 'success') return
      // It has come with the copy, wherever that stands in the history.
      this.states = this.states.map((state) => (state.has(name) ? new Map(state).set(name, text) : state))
    })
    await this.settle()
  }

  private async answer(): Promise<void> {
    const run = this.pick([...this.runs])
    run?.answer(this.random() < 0.8)
    await run?.ended
    await this.settle()
  }

  private async cancel(): Promise<void> {
    const run = this.pick([...this.runs])
    run?.cancel()
    await run?.ended
    await this.settle()
  }

  private async decide(): Promise<void> {
    const { block } = this.engine
    const waiting = this.texts().filter((id) => CallbacksRegistry.of(this.trelvo).get(id).applyCallbacks)
    // A result can be decided on only when it is complete, not while it is still being written.
    const text = this.pick(waiting.filter((id) => block.getStandIn(id) !== null && block.getState(id).type === 'Ready'))
    if (text === undefined) return
    const { onApply, onCancel } = CallbacksRegistry.of(this.trelvo).get(text).applyCallbacks!
    if (this.random() < 0.5) onCancel()
    else {
      // Read before `onApply`, while the result still stands beside the text.
      const words = block.getString(block.getStandIn(text)!, 'text/text')
      onApply()
      // There is no `addUndoStep` here: applying is expected to make its own step.
      this.advance(new Map(this.state).set(this.nameOf(text), words))
    }
    await this.settle()
  }

  /** Takes back what stands there, or else the person's own last step. */
  private async undoAtResult(): Promise<void> {
    const { block, editor } = this.engine
    const text = this.pick(this.texts().filter((id) => block.getStandIn(id) !== null))
    if (text === undefined) return
    block.select(text)
    editor.undo()
    // If the result has gone and the text is still there, the undo was spent on the result and the
    // person's history stays put. Otherwise it took a step of theirs, perhaps the one that made
    // the text.
    const hasTakenResult = block.isValid(text) && block.getStandIn(text) === null
    if (!hasTakenResult) this.at = Math.max(0, this.at - 1)
    await this.settle()
  }

  /** A picture whose place is there at once. */
  private async generate(): Promise<void> {
    const before = this.engine.block.getChildren(this.page)
    const controller = new AbortController()
    const { promise, resolve } = promised<ProviderAnswer>()
    const provider = providerOf('image', () => promise)
    const flow = createGenerationFlow({
      kind: 'image',
      generate: this.asked(provider),
      userFlow: 'placeholder',
      getBlockInput: async () => ({ image: { width: 50, height: 50 } }),
      abortSignal: controller.signal,
      trelvo: this.trelvo,
      debug: false,
    })
    // Not awaited, since the flow ends only after an answer or a cancellation, which are later
    // deeds.
    const ended = flow({})
    await this.settle()
    // The flow doesn't tell which block it made, so it is the child that wasn't there before.
    const place = this.engine.block.getChildren(this.page).find((id) => !before.includes(id))!
    const name = this.nameOf(place)
    this.advance(new Map([...this.state, [name, 'picture']]))
    this.begun({
      // A failure is handed over as a value here, whereas the text run throws its own. The place
      // counts as a picture either way.
      answer: (isGood) => resolve(isGood ? { kind: 'image', url: picture } : new Error('Out of paint')),
      cancel: () => controller.abort(),
      ended: ended.then(({ status }) => {
        // Runs before `ended` resolves, so `cancel` checks against states that no longer have the
        // place.
        if (status === 'aborted' && controller.signal.aborted) this.forget(name)
      }),
    })
  }

  private askForText(
    target: BlockId,
    { areNew = false, text = `ai ${++this.count}` }: { readonly areNew?: boolean; readonly text?: string },
  ): Run {
    const { promise, resolve, reject } = promised<void>()
    async function* write(): AsyncGenerator<TextOutput, void, void> {
      yield { kind: 'text', text: 'half' }
      // Holds the run open with half a text until `answer` settles it; a rejection breaks the
      // stream off in the middle.
      await promise
      yield { kind: 'text', text }
    }
    const provider = providerOf('text', async () => write())
    const generate = createQuickActionGenerate({
      trelvo: this.trelvo,
      blockIds: [target],
      providerInitializationResult: { provider, generate: this.asked(provider) },
      quickAction: { type: 'quick', id: 'improve', kind: 'text', render() {} },
      confirmation: !areNew,
      close() {},
      debug: false,
    })
    const result = generate({}, { blockIds: [target], areNew })
    return this.begun({
      answer: (isGood) => (isGood ? resolve() : reject(new Error('Line cut'))),
      cancel: () => CallbacksRegistry.of(this.trelvo).get(target).onCancelGeneration?.(),
      ended: result.then(
        ({ status }) => status,
        () => 'error',
      ),
    })
  }

  private asked(provider: GenerationProvider) {
    return createProviderGenerate({ provider, trelvo: this.trelvo, engine: this.engine })
  }

  private begun(run: Run): Run {
    this.runs.add(run)
    run.ended.then(() => this.runs.delete(run))
    return run
  }

  private edit(text: BlockId, words: string): void {
    this.engine.block.setString(text, 'text/text', words)
    this.step(new Map(this.state).set(this.nameOf(text), words))
  }

  private step(state: Look): void {
    // For changes made straight on the blocks, which need a step of their own. Where the AI code
    // makes the step, `advance` is called alone.
    this.engine.editor.addUndoStep()
    this.advance(state)
  }

  private advance(state: Look): void {
    // A new state drops those that could be done again: with five states and `at` 2, the first
    // three stay and the new one gets index 3.
    this.states = [...this.states.slice(0, ++this.at), state]
  }

  /** As if it had never been there: steps that were about nothing else have gone. */
  private forget(name: string): void {
    const present = this.states[this.at]
    const states = this.states.map((state) => {
      const left = new Map(state)
      left.delete(name)
      return { left, isPresent: state === present }
    })
    // States that differed only by the forgotten block are now equal neighbours, and the first of
    // them stays. From A, A+p, A+p+t without p come A, A, A+t, and A, A+t are kept.
    const kept = states.filter(({ left }, index) => index === 0 || !dequal(left, states[index - 1]!.left))
    const passed = states.slice(0, states.findIndex(({ isPresent }) => isPresent) + 1)
    // Counts the kept states up to the present one. In that example `at` goes from 2 to 1; had it
    // been 1, it would be 0, as that state fell together with the first.
    this.at = kept.filter((state) => passed.includes(state)).length - 1
    this.states = kept.map(({ left }) => left)
  }

  /** What is stored at this moment, and what the editor holds, are both what the person has made. */
  private async check(): Promise<void> {
    this.engine.editor._update()
    expectSame(lookOf(this.engine), this.state, 'the design')
    await this.next.scene.loadFromString(await this.engine.scene.saveToString())
    expectSame(lookOf(this.next), this.state, 'what is stored')
  }

  private async settle(): Promise<void> {
    // Several rounds, so that what one timer or update sets off can go on in the next.
    for (let count = 0; count < 3; count++) {
      await new Promise((resolve) => setTimeout(resolve))
      this.engine.editor._update()
    }
  }

  private get state(): Look {
    return this.states[this.at]!
  }

  private addText(): BlockId {
    const { block } = this.engine
    const text = block.create('text')
    block.setString(text, 'text/text', 'new')
    block.appendChild(this.page, text)
    return text
  }

  private texts(): readonly BlockId[] {
    const { block } = this.engine
    return block.findByType('text').filter((id) => !this.awaited.has(id))
  }

  private nameOf(id: BlockId): string {
    return this.engine.block.getUUID(id)
  }

  private pick<Item>(items: readonly Item[]): Item | undefined {
    // An empty list gives `undefined`, which the deeds take as nothing to do.
    return items[Math.floor(this.random() * items.length)]
  }
}

const providerOf = (kind: 'text' | 'image', generate: () => Promise<ProviderAnswer>): GenerationProvider => ({
  id: kind,
  kind,
  input: { quickActions: { supported: { improve: true } } },
  output: { generate },
})

const lookOf = ({ block }: TrelvoEngine): Look =>
  new Map(
    block
      .findByType('page')
      .flatMap((page) => block.getChildren(page))
      .map((id) => [
        block.getUUID(id),
        block.getType(id).endsWith('text') ? block.getString(id, 'text/text') : 'picture',
      ]),
  )

function expectSame(given: unknown, expected: unknown, what: string): void {
  // Sorted, so the order of blocks doesn't count, and as a list, because JSON would show a `Map`
  // as `{}`.
  const plain = (value: unknown) => (value instanceof Map ? [...value].sort() : value)
  if (dequal(plain(given), plain(expected))) return
  throw new Error(`${what} is ${JSON.stringify(plain(given))}, not ${JSON.stringify(plain(expected))}`)
}

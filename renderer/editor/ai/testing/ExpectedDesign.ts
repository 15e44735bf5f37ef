import type { GenerationResult } from 'ai-plugins/core'
import { dequal } from 'dequal'

/** The words and files of a design, by the lasting names of its blocks. A place that is still empty has ''. */
export type Look = ReadonlyMap<string, string>

/** AI at work on blocks, and what it gives. */
export interface Run {
  readonly way: 'suggestion' | 'version' | 'place' | 'cutOut'
  /** Those that it is for. */
  blocks: readonly string[]
  /** What the block was made with that it fills by itself. */
  readonly madeWith: string
  isCancelled?: boolean
  /** Another version was chosen meanwhile. */
  isLeft?: boolean
  /** Once it is there. */
  result?: string
  /** An answer comes, or the line is cut. */
  readonly answer: (isGood: boolean) => void
  readonly cancel: () => void
  readonly ended: Promise<void>
}

/** What one undo takes back: a step, told by the design after it, or what stands in for blocks. */
type Turn = Look | Run

const isLook = (turn: Turn): turn is Look => turn instanceof Map

/** A version of the design that makes room for another one, with what waits on it. */
interface LeftVariant {
  readonly look: Look
  readonly shown: Look
  readonly waiting: Run[]
}

/** With nothing that is still empty: what is stored. */
export const whole = (look: Look): Look => new Map([...look].filter(([, content]) => content !== ''))

/**
 * What a design has to be after all that somebody has done to it while AI worked beside them: plain rules over the names of blocks,
 * without an engine. `RandomSession` does the same to a real one and compares.
 */
export class ExpectedDesign {
  /** AI that is still at work. */
  readonly runs = new Set<Run>()
  /** The first one can't be undone. */
  private done: Turn[]
  private undone: Turn[] = []
  /** Cut-outs whose blocks were deleted when they were there. */
  private readonly late = new Map<Run, string>()
  /** Blocks that were made for a result, and their copies. */
  private readonly places = new Map<string, Run>()
  /** What was in each block when it was there. */
  private readonly lastSeen = new Map<string, string>()
  private readonly left = new Map<string, LeftVariant>()
  /** The blocks of versions that have come back, by the names that they had before. */
  private readonly heirs = new Map<string, string>()

  constructor(look: Look, variants: readonly string[]) {
    this.done = [look]
    for (const variant of variants) {
      // Its blocks will be others.
      const own = new Map([...look].map(([name, content]) => [`${variant} ${name}`, content]))
      this.left.set(variant, { look: own, shown: own, waiting: [] })
    }
  }

  /** After the last step. */
  get look(): Look {
    return this.done.findLast(isLook)!
  }

  /** With what has come into places. */
  get shown(): Look {
    const seen = ([name, content]: readonly [string, string]) => {
      const run = this.places.get(name)
      return [name, run?.result !== undefined && run.madeWith === content ? run.result : content] as const
    }
    return new Map([...this.look].map(seen))
  }

  /** What the person hasn't decided about. */
  get waiting(): readonly Run[] {
    return this.done.flatMap((turn) => (!isLook(turn) && turn.result !== undefined ? [turn] : []))
  }

  get canUndo(): boolean {
    return this.done.length > 1
  }
  get canRedo(): boolean {
    return this.undone.length > 0
  }
  /** AI is at work on something, or waits. */
  get hasRuns(): boolean {
    return this.done.some((turn) => !isLook(turn))
  }
  isPlace(name: string): boolean {
    return this.places.has(name)
  }

  step(look: Look): void {
    this.done.push(look)
    this.undone = []
  }

  undo(): void {
    if (!this.canUndo) return
    const turn = this.done.pop()!
    if (isLook(turn) || turn.result !== undefined) this.undone.push(turn)
  }

  redo(): void {
    this.done.push(...this.undone.splice(-1))
  }

  begin(run: Run): void {
    this.done.push(run)
  }

  /** An earlier result for these blocks can't come back any more. */
  takeOver(blocks: readonly string[]): void {
    for (const turn of [...this.undone]) if (!isLook(turn)) this.leave(turn, blocks)
  }

  /** What comes of a run goes into this block by itself. */
  fillLater(place: string, run: Run): void {
    this.places.set(place, run)
  }
  copyPlace(original: string, copy: string): void {
    const run = this.places.get(original)
    if (run) this.places.set(copy, run)
  }

  /** What becomes of a run that has ended. */
  finish(run: Run, status: GenerationResult['status'], given: string): void {
    const isOver = !this.done.includes(run)
    const { lastSeen, look, places } = this
    if (run.way === 'suggestion') {
      if (status === 'success' && !isOver) this.suggest(run, given)
      else this.withdraw(run)
    } else if (run.way === 'cutOut') {
      if (isOver || status !== 'success') this.withdraw(run)
      else this.accept(run, given)
    } else if (status === 'success' || (run.way === 'place' && status === 'aborted' && !run.isCancelled))
      run.result = given
    else if (run.way === 'version') {
      if (look.get(run.blocks[0]!) === run.madeWith) this.forget(run.blocks)
    } else if (status === 'aborted')
      this.forget([...places].flatMap(([name, its]) => (its === run && !lastSeen.get(name) ? [name] : [])))
  }

  /** What a deed means for cut-outs, which accept themselves. */
  settle(): void {
    // Nobody wants the old picture without its ground when there is another one.
    for (const run of this.runs) if (run.way === 'cutOut' && !this.hasSamePicture(run)) this.withdraw(run)
    for (const [run, result] of this.late) if (this.done.includes(run)) this.accept(run, result)
    for (const [name, content] of this.look) this.lastSeen.set(name, content)
  }

  /** The person takes a result for these blocks, or refuses it. */
  decide(run: Run, blocks: readonly string[], isWanted: boolean): void {
    this.withdraw(run)
    if (isWanted) this.stepBeside(blocks, run.result!)
  }

  /** It waits for these blocks now, and for no others. */
  move(run: Run, blocks: readonly string[]): void {
    this.done = this.done.filter((turn) => isLook(turn) || turn.result !== run.result)
    this.done.push({ ...run, blocks })
  }

  /** The next window knows no steps, and no places that were empty. */
  reopen(): void {
    this.done = [whole(this.shown)]
    this.undone = []
    this.places.clear()
    for (const [variant, { shown, waiting }] of this.left)
      this.left.set(variant, { look: whole(shown), shown: whole(shown), waiting })
  }

  /** Another version is about to take this one's place. Its blocks are found again by their order. */
  leaveVariant(order: readonly string[]): LeftVariant {
    const { look, shown, waiting } = this
    const inOrder = (all: Look): Look => new Map(order.map((name) => [name, all.get(name)!]))
    for (const name of look.keys()) this.heirs.delete(name)
    for (const run of this.runs) run.isLeft ||= run.blocks.some((name) => look.has(name))
    return { look: inOrder(look), shown: inOrder(shown), waiting: waiting.map((run) => ({ ...run })) }
  }

  /** The `next` version has come, with other names for its blocks. Gives what waited there. */
  takeVariant(next: string, order: readonly string[], present: string, left: LeftVariant): readonly Run[] {
    this.left.set(present, left)
    const former = this.left.get(next)!
    this.left.set(next, { ...former, waiting: [] })
    const names = new Map(order.map((name, at) => [[...former.look.keys()][at]!, name]))
    for (const [name, copy] of names) {
      this.copyPlace(name, copy)
      this.heirs.set(name, copy)
    }
    this.step(new Map([...former.look].map(([name, content]) => [names.get(name)!, content])))
    return former.waiting.map((run) => ({ ...run, blocks: run.blocks.flatMap((name) => names.get(name) ?? []) }))
  }

  private suggest(run: Run, result: string): void {
    run.result = result
    const isHere = (name: string) => this.look.has(name)
    if (run.blocks.some(isHere)) {
      this.withdraw(run)
      this.done.push(run)
      return
    }
    if (!run.isLeft) return
    // It waits in the version that has made room, unless something waits there already.
    const chains = run.blocks.map((name) => this.withHeirs(name))
    const isTaken = (name: string) => this.done.some((turn) => !isLook(turn) && turn.blocks.includes(name))
    const heirs = chains.flatMap((chain) => chain.filter((name) => isHere(name) && !isTaken(name)))
    if (heirs.length > 0) {
      this.takeOver(heirs)
      this.move(run, heirs)
    }
    const away = chains.filter((chain) => !chain.some(isHere))
    for (const { look, waiting } of this.left.values()) {
      const places = away.flatMap((chain) => chain.filter((name) => look.has(name)))
      const blocks = places.filter((name) => !waiting.some((other) => other.blocks.includes(name)))
      if (blocks.length > 0) waiting.push({ ...run, blocks })
    }
  }

  private withHeirs(name: string): readonly string[] {
    const heir = this.heirs.get(name)
    return heir === undefined ? [name] : [name, ...this.withHeirs(heir)]
  }

  /** A picture without its ground is a step by itself, as soon as its block is there. */
  private accept(run: Run, result: string): void {
    this.late.set(run, result)
    if (!this.look.has(run.blocks[0]!)) return
    this.withdraw(run)
    if (this.hasSamePicture(run)) this.stepBeside(run.blocks, result)
  }

  private hasSamePicture({ blocks: [name], madeWith }: Run): boolean {
    return [madeWith, undefined].includes(this.shown.get(name!))
  }

  /** What was undone can still be done again, upon this. */
  private stepBeside(names: readonly string[], result: string): void {
    const { look } = this
    const changed = new Set(names)
    const after = (turn: Turn): Turn => {
      if (!isLook(turn)) return turn
      for (const name of changed) if (turn.get(name) !== look.get(name)) changed.delete(name)
      return new Map([...turn].map(([name, content]) => [name, changed.has(name) ? result : content]))
    }
    this.done.push(after(look))
    this.undone = this.undone.toReversed().map(after).reverse()
  }

  /** These blocks have never been there, and neither have steps that were about nothing else. */
  private forget(names: readonly string[]): void {
    let before: Look | undefined
    const rewrite = (turn: Turn): Turn[] => {
      if (!isLook(turn)) return [turn]
      const left = new Map([...turn].filter(([name]) => !names.includes(name)))
      const isStep = !before || !dequal([...before].sort(), [...left].sort())
      before = left
      return isStep ? [left] : []
    }
    this.done = this.done.flatMap(rewrite)
    this.undone = this.undone.toReversed().flatMap(rewrite).reverse()
  }

  private leave(run: Run, blocks: readonly string[]): void {
    if (blocks.length === 0) return
    run.blocks = run.blocks.filter((name) => !blocks.includes(name))
    if (run.blocks.length === 0) this.withdraw(run)
  }

  private withdraw(run: Run): void {
    this.done = this.done.filter((turn) => turn !== run)
    this.undone = this.undone.filter((turn) => turn !== run)
  }
}

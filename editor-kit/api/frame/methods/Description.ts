import type { NativeEngine } from 'editor-kit/module'
import { getter, setter } from './marks'
import type { Parameter } from './Parameter'

type Operation = keyof NativeEngine
type Callable = (...given: never[]) => unknown
type Mark = (method: Callable) => Callable

/** How long the caller waits: not at all, or until the engine calls back, with or without a way to end it. */
type Waiting = 'no' | 'abortable' | 'promised'

/**
 * One method of the API as data: its arguments with their checks, the engine's operation behind it, and what becomes of the
 * answer. Nearly all methods are no more than that:
 *
 *     setStrokeWidth: write(block('id'), number('width')),
 *     getStrokeColor: read(block('id')).as(toColor),
 *     getFrameX: read(block('id')).from('getLastFrameX'),
 */
export class Description<
  Given extends readonly Parameter[] = readonly Parameter[],
  Renamed extends Operation | undefined = Operation | undefined,
  Convert extends Callable | undefined = Callable | undefined,
  Waits extends Waiting = Waiting,
> {
  constructor(
    readonly mark: Mark | undefined,
    readonly parameters: Given,
    readonly operation: Renamed,
    readonly convert: Convert,
    readonly waits: Waits,
  ) {}

  /** The engine's operation has another name. */
  from<Name extends Operation>(operation: Name): Description<Given, Name, Convert, Waits> {
    return new Description(this.mark, this.parameters, operation, this.convert, this.waits)
  }

  /** What the caller gets is made from the engine's value. */
  as<Next extends Callable>(convert: Next): Description<Given, Renamed, Next, Waits> {
    return new Description(this.mark, this.parameters, this.operation, convert, this.waits)
  }

  /** The engine calls back when it has finished; options with an abort signal follow the arguments. */
  get abortable(): Description<Given, Renamed, Convert, 'abortable'> {
    return new Description(this.mark, this.parameters, this.operation, this.convert, 'abortable')
  }

  /** The engine calls back when it has finished. */
  get promised(): Description<Given, Renamed, Convert, 'promised'> {
    return new Description(this.mark, this.parameters, this.operation, this.convert, 'promised')
  }
}

const describe =
  (mark?: Mark) =>
  <Given extends readonly Parameter[]>(...parameters: Given): Description<Given, undefined, undefined, 'no'> =>
    new Description(mark, parameters, undefined, undefined, 'no')

const marks = {
  reads: getter({ disabledInModes: ['Playback'] }),
  readsAlways: getter(),
  writes: setter(),
}

/** Reads engine state; the value isn't followed while a page plays. */
export const read = describe(marks.reads)
/** Reads engine state that is followed during playback too. */
export const readAlways = describe(marks.readsAlways)
/** Changes engine state. */
export const write = describe(marks.writes)
/** Neither a followed read nor a change that reads could see. */
export const call = describe()

/** Marks the methods that a class writes by hand as the tables mark theirs. */
export function markMethods<Api extends object>(
  api: { readonly prototype: Api },
  methods: { readonly [Kind in keyof typeof marks]?: readonly (keyof Api)[] },
): void {
  for (const kind of ['reads', 'readsAlways', 'writes'] as const) {
    for (const name of methods[kind] ?? []) marks[kind](api.prototype[name] as Callable)
  }
}

// Which words of a sample take which of a role's coloured runs. Runs named like parts of code colour code.

export interface TokenRun {
  readonly text: string
  /** The place of the run among the role's runs; null for plain text. */
  readonly run: number | null
}

interface RoleRule {
  readonly role: string
  readonly contains?: readonly string[]
  readonly is?: readonly string[]
  readonly begins?: string
}

/**
 * The first rule that matches wins, so the order matters: "function name" is a function, because
 * the broad "name" of the variables comes last.
 */
const codeRules: readonly RoleRule[] = [
  { role: 'comment', contains: ['comment'] },
  { role: 'keyword', contains: ['keyword'], is: ['kw'] },
  { role: 'string', contains: ['string'], is: ['str'] },
  { role: 'number', contains: ['number', 'constant', 'literal'], is: ['num'] },
  { role: 'function', contains: ['function', 'method', 'call'], is: ['fn'] },
  { role: 'punctuation', contains: ['punct', 'operator', 'bracket'] },
  { role: 'variable', contains: ['variable', 'identifier', 'property', 'name'], is: ['var'] },
]

const commandRules: readonly RoleRule[] = [
  { role: 'prompt', contains: ['prompt'] },
  { role: 'command', is: ['command', 'cmd', 'program', 'binary'] },
  { role: 'flag', contains: ['flag', 'option'] },
  { role: 'argument', contains: ['param'], begins: 'arg' },
]

/**
 * Case and outer spaces don't count. `is` needs the whole name, `contains` any part of it; a name
 * that fits no rule gives undefined.
 */
function roleOf(name: string, rules: readonly RoleRule[]): string | undefined {
  const text = name.trim().toLowerCase()
  return rules.find(
    ({ contains, is, begins }) =>
      contains?.some((part) => text.includes(part)) || is?.includes(text) || (begins && text.startsWith(begins)),
  )?.role
}

type RunKind = 'code' | 'command' | 'words'

type Runs = readonly { readonly name: string }[]

/**
 * One telling name is enough, and code is tried before commands: runs named "flag" and "option
 * name" make code, since "name" fits a code rule.
 */
export function runKind(runs: Runs): RunKind {
  if (runs.some(({ name }) => roleOf(name, codeRules))) return 'code'
  return runs.some(({ name }) => roleOf(name, commandRules)) ? 'command' : 'words'
}

export const hasPromptRun = (runs: Runs): boolean => runs.some(({ name }) => roleOf(name, commandRules) === 'prompt')

/** The order in which runs without a telling name are given to what is left. */
const spareRoles = ['keyword', 'string', 'function', 'comment', 'number', 'punctuation', 'variable']

/**
 * Alternatives are tried from left to right: `return(` is a keyword and `fetch(` a function, and
 * only what is left becomes a variable. The checks around the keywords keep `constant` from being
 * read as `const`.
 */
const codeToken = new RegExp(
  [
    String.raw`(?<comment>\/\/.*)`,
    `(?<string>'[^']*'|"[^"]*"|\`[^\`]*\`)`,
    String.raw`(?<keyword>(?<![\w$])(?:const|let|var|await|async|return|function|import|from|export|new)(?![\w$]))`,
    String.raw`(?<function>[A-Za-z_$][\w$]*(?=\())`,
    String.raw`(?<number>\d[\d._]*)`,
    String.raw`(?<variable>[A-Za-z_$][\w$]*)`,
    `(?<punctuation>[^\\s\\p{L}\\p{N}_$'"\`]+)`,
  ].join('|'),
  'gu',
)

const word = /[\p{L}\p{N}][\p{L}\p{N}'’-]*/gu

export function codeTokenRuns(text: string, runs: Runs): readonly TokenRun[] {
  if (!runs.length) return text ? [{ text, run: null }] : []
  const kind = runKind(runs)
  if (kind === 'code') {
    const places = codeRuns(runs)
    return cut(text, codeToken, ({ groups }) => {
      // Only the alternative that matched has a value among the groups, and its name is the role.
      const role = Object.keys(groups ?? {}).find((name) => groups?.[name] !== undefined)
      return places.get(role ?? '')
    })
  }
  if (kind === 'command') return commandRuns(text, runs)
  let count = 0
  return cut(text, word, () => {
    count += 1
    // Every second word takes a run: the 2nd gets run 0, the 4th run 1. With two runs, the 6th
    // word stays plain.
    const run = count / 2 - 1
    return count % 2 === 0 && run < runs.length ? run : undefined
  })
}

/**
 * Runs with a telling name are placed first, and the others fill the free roles in order. For
 * "keyword", "accent", "string" the places are keyword 0 and string 2, then accent takes function
 * as 1. A second run of the same role is treated as a spare one, too.
 */
function codeRuns(runs: Runs): ReadonlyMap<string, number> {
  const places = new Map<string, number>()
  runs.forEach(({ name }, index) => {
    const role = roleOf(name, codeRules)
    if (role && !places.has(role)) places.set(role, index)
  })
  const placed = new Set(places.values())
  runs.forEach((_, index) => {
    const spare = placed.has(index) ? undefined : spareRoles.find((role) => !places.has(role))
    if (spare) places.set(spare, index)
  })
  return places
}

/**
 * In `$ npm install -g` the tokens become prompt, command, argument and flag. The first token
 * other than `$` counts as the command even if no run colours it, and flags borrow the argument's
 * run if they have none.
 */
function commandRuns(text: string, runs: Runs): readonly TokenRun[] {
  const runOf = (role: string) => {
    const index = runs.findIndex(({ name }) => roleOf(name, commandRules) === role)
    return index < 0 ? undefined : index
  }
  let hasCommand = false
  return cut(text, /\S+/g, ([token]) => {
    if (token === '$') return runOf('prompt')
    if (!hasCommand) {
      hasCommand = true
      return runOf('command')
    }
    return token.startsWith('-') ? (runOf('flag') ?? runOf('argument')) : runOf('argument')
  })
}

/** The text in pieces, neighbours of one run together. */
function cut(
  text: string,
  pattern: RegExp,
  runOf: (token: RegExpExecArray) => number | undefined,
): readonly TokenRun[] {
  const pieces: TokenRun[] = []
  // Gaps and tokens without a run are both null and so merge: with only a keyword run, `const x`
  // gives "const" and " x". Empty parts are dropped.
  const add = (part: string, run: number | null) => {
    const last = pieces.at(-1)
    if (!part) return
    if (last?.run === run) pieces[pieces.length - 1] = { text: last.text + part, run }
    else pieces.push({ text: part, run })
  }
  let end = 0
  for (const token of text.matchAll(pattern)) {
    add(text.slice(end, token.index), null)
    add(token[0], runOf(token) ?? null)
    end = token.index + token[0].length
  }
  // What follows the last token is kept, so the pieces joined together give the text unchanged.
  add(text.slice(end), null)
  return pieces
}

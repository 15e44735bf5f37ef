import type { Tool } from '@modelcontextprotocol/client'
import { anyOf } from '../design/plan/brief/briefText'
import type { StoredServer } from '../store/records'

/** A call that can be made as it stands. */
export interface ToolCall {
  readonly tool: string
  readonly args: Readonly<Record<string, unknown>>
  readonly hints?: { readonly destructiveHint?: boolean; readonly readOnlyHint?: boolean }
}

const mostCalls = 2
const spoken = (name: string) => name.replace(/(\p{Ll})(\p{Lu})/gu, '$1 $2').replace(/[\W_]+/g, ' ')
const escaped = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/-]/g, '\\$&')
const names = (message: string, name: string) => anyOf(escaped(name)).test(message)

/** The person's own tools are used when the message names their server, or all of them. */
export const serverMeant = (message: string, servers: readonly StoredServer[]): StoredServer | undefined => {
  const usable = servers.filter(({ enabled }) => enabled)
  return usable.find(({ name }) => names(message, name)) ?? (allTools.test(message) ? usable[0] : undefined)
}
const allTools = anyOf('use my (?:own )?tools|(?:nutze?|verwende) meine (?:eigenen )?(?:tools|werkzeuge)')

/** The tools that the message names, else those that only read, as far as they need nothing but the design's subject. */
export function callsFor(
  tools: readonly Tool[],
  message: string,
  subject: string,
  rules: StoredServer['tools'] = {},
): readonly ToolCall[] {
  const possible = tools.flatMap((tool) => {
    const args = argumentsFor(tool, subject)
    const isForbidden = (rules?.[tool.name] ?? 'always') !== 'always'
    return args && !isForbidden ? { tool: tool.name, args, hints: tool.annotations } : []
  })
  const named = possible.filter(({ tool }) => names(message, tool) || names(message, spoken(tool)))
  return (named.length > 0 ? named : possible.filter(onlyReads)).slice(0, mostCalls)
}

/** A server may say nothing of its tools but what they are called. */
const onlyReads = ({ tool, hints }: ToolCall): boolean =>
  hints?.readOnlyHint ??
  (!hints?.destructiveHint && /^(?:get|list|search|find|read|fetch|look ?up|show) /i.test(`${spoken(tool)} `))

function argumentsFor({ inputSchema }: Tool, subject: string): ToolCall['args'] | undefined {
  const { properties = {}, required = [] } = inputSchema
  const given = required.map((name) => {
    const { type, default: usual, enum: choices } = properties[name] as Readonly<Record<string, unknown>>
    return [name, usual ?? (type === 'string' && !choices ? subject : undefined)] as const
  })
  return given.some(([, value]) => value === undefined) ? undefined : Object.fromEntries(given)
}

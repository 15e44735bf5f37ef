/*
 * Turns what the person last said into calls of a user server's tools and carries them out.
 * `askPermission` works out the calls, queues those that the settings leave free and holds the
 * others back as permission cards; `callTool` makes one call and puts its answer or its failure
 * into the talk. The async part of a step does the slow work and returns a function, which is
 * applied to the design as it is by then.
 */
import type { PermissionRequest } from 'renderer/bridge'
import { callsFor, type ToolCall } from '../../connectors/callsFor'
import { systemCode } from '../../Refusal'
import type { StoredDesign } from '../../store/records'
import { speechIn } from '../answers/speech'
import type { StepTable } from '../performStep'
import type { Step } from '../Turn'
import { awaitPerson, next, saying } from '../turns'
import { planOf, sayingBoth } from './designNow'

/** How the agent uses the person's own tools: it asks before each call, makes it, and tells what came back. */
export const toolSteps = {
  askPermission: async ({ server: name }, { design, store, connectors }) => {
    const server = store.records.settings.userServers.find((each) => each.name === name)
    const said = design.messages.findLast(({ role, internal }) => role === 'user' && !internal)?.content ?? ''
    const { headline } = planOf(design).texts
    // Three outcomes: undefined when the server fails or there are no connectors, an empty list
    // when no tool fits, and otherwise the calls. A name that no server bears gets the rehearsed
    // calls.
    const calls = server
      ? await connectors?.tools(server).then(
          (tools) => callsFor(tools, said, headline, server.tools),
          () => undefined,
        )
      : rehearsed
    if (!calls)
      return (latest) =>
        sayingBoth(
          latest,
          `**${name}** doesn’t answer, so I go on without it.`,
          `**${name}** antwortet nicht, also mache ich ohne weiter.`,
        )
    if (calls.length === 0)
      return (latest) =>
        sayingBoth(
          latest,
          `**${name}** has no tool that I can use for this by myself. Name the one that you mean.`,
          `**${name}** hat kein Werkzeug, das ich hierfür von mir aus benutzen kann. Nenn mir das, das du meinst.`,
        )
    // The settings are read again here, from the draft, so a permission that was changed while the
    // server listed its tools counts.
    return (latest, { settings }) => {
      const { tools, approvals } = settings.userServers.find((each) => each.name === name) ?? {}
      // Without a server both `tools` and `approvals` are undefined and nothing is free, so the
      // two rehearsed calls become two cards, even `list_pages` with its `readOnlyHint`.
      const isFree = ({ tool, hints }: ToolCall) =>
        tools?.[tool] === 'always' || (approvals === 'changes-only' && hints?.readOnlyHint === true)
      const permissions = calls.filter((call) => !isFree(call)).map((call) => requestFor(name, call))
      // Free calls are queued first and the wait is laid over that same design, so a mixed list
      // keeps both its steps and its cards.
      const going = next(latest, ...calls.filter(isFree).map((call) => calling(requestFor(name, call))))
      return permissions.length > 0 ? awaitPerson({ ...going, permissions }, 'permission', '') : going
    }
  },

  callTool: async ({ server: name, tool, args }, { store, connectors }) => {
    // This search also requires `enabled`, so a server that was switched off while its card waited
    // isn't called.
    const server = store.records.settings.userServers.find((each) => each.name === name && each.enabled)
    if (!server || !connectors) return (latest) => failed(latest, name, tool)
    try {
      const answer = (await connectors.call(server, tool, args)).trim()
      return (latest) => answered(latest, tool, answer)
    } catch (error) {
      // What the system or the protocol says of a fault isn't meant for the person.
      const reason = error instanceof Error && error.name === 'Error' && !systemCode(error) ? error.message : undefined
      return (latest) => failed(latest, name, tool, reason)
    }
  },
} satisfies Partial<StepTable>

/** The step that makes a call which the person has allowed. */
export const calling = ({ server, tool, raw }: PermissionRequest): Step => ({
  waitMs: 0,
  do: 'callTool',
  server,
  tool,
  args: JSON.parse(raw),
})

/**
 * `raw` is what `calling` parses again to make the call; `fields` is the readable form, in which
 * the text "Launch plan" stays without quotes and a list becomes its JSON.
 */
const requestFor = (server: string, { tool, args, hints }: ToolCall): PermissionRequest => ({
  id: `${server}:${tool}`,
  server,
  tool,
  fields: Object.entries(args).map(([name, value]) => ({
    name,
    value: typeof value === 'string' ? value : JSON.stringify(value),
  })),
  raw: JSON.stringify(args, null, 2),
  hints,
})

function answered(design: StoredDesign, tool: string, answer: string): StoredDesign {
  const { say, short } = speechIn(planOf(design).texts.language)
  if (!answer) return saying(design, say(`\`${tool}\` is done.`, `\`${tool}\` ist erledigt.`))
  return saying(
    design,
    say(
      `\`${tool}\` answers ${short(answer)}. Tell me what of it belongs on the design.`,
      `\`${tool}\` antwortet ${short(answer)}. Sag mir, was davon ins Design soll.`,
    ),
  )
}

function failed(design: StoredDesign, server: string, tool: string, reason?: string): StoredDesign {
  const { say, short } = speechIn(planOf(design).texts.language)
  const why = reason ? `: ${short(reason)}` : ''
  return saying(
    design,
    say(
      `\`${tool}\` of **${server}** didn’t work${why}. I go on without it.`,
      `\`${tool}\` von **${server}** hat nicht geklappt${why}. Ich mache ohne weiter.`,
    ),
  )
}

/** For checks that want to see the cards without a server. */
const rehearsed: readonly ToolCall[] = [
  { tool: 'update_page', args: { page: 'Launch plan', status: 'In design' }, hints: { destructiveHint: true } },
  { tool: 'list_pages', args: {}, hints: { readOnlyHint: true } },
]

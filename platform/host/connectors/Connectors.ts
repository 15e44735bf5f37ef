import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Client, Tool, Transport } from '@modelcontextprotocol/client'
import type { UserServer } from 'renderer/bridge'
import { systemCode } from '../Refusal'
import { writeDurably } from '../store/durableFiles'
import type { StoredServer } from '../store/records'

type Secrets = Readonly<Record<string, string>>
type Answered = Exclude<UserServer['state'], 'disabled'>

/** Which form of the protocol a server speaks is found out first. */
const probeMs = 5000
/** Programs may have to be fetched before they start. */
const answerMs = 10_000
const callMs = 30_000

/**
 * The tool servers that the person has added. Each is asked anew whenever it is needed, so that none runs on unseen, and what is
 * said of it is true.
 */
export class Connectors {
  private readonly states = new Map<string, Answered>()
  private readonly open = new Set<Client>()

  constructor(private readonly folder: string) {}

  /** How a server answered when it was last asked. */
  stateOf({ id, enabled, needsSignIn }: StoredServer): UserServer['state'] {
    if (!enabled) return 'disabled'
    return needsSignIn ? 'needs_signin' : (this.states.get(id) ?? 'unreachable')
  }

  /** Asks all of them at once whether they are there. */
  async greet(servers: readonly StoredServer[]): Promise<void> {
    const asked = servers.filter(({ enabled, needsSignIn }) => enabled && !needsSignIn)
    await Promise.all(asked.map((server) => this.tools(server).catch(() => {})))
  }

  tools(server: StoredServer): Promise<readonly Tool[]> {
    return this.within(server, async (client) => (await client.listTools({}, { timeout: answerMs })).tools)
  }

  /** What the tool answers in words. */
  call(server: StoredServer, name: string, args: Readonly<Record<string, unknown>>): Promise<string> {
    return this.within(server, async (client) => {
      const limits = { timeout: callMs, maxTotalTimeout: callMs }
      const { content, isError } = await client.callTool({ name, arguments: args }, limits)
      const text = content.flatMap((part) => (part.type === 'text' ? part.text : [])).join('\n')
      if (isError) throw new Error(text || 'The tool failed.')
      return text
    })
  }

  /** They are kept apart from all that windows are shown, and readable for the person alone. */
  async keepSecrets(id: string, secrets: Secrets | undefined): Promise<void> {
    const { [id]: former, ...others } = await this.secrets()
    if (former || secrets) await writeDurably(this.secretsFile, JSON.stringify({ ...others, [id]: secrets }))
  }

  /** Ends whatever is still being asked. */
  async close(): Promise<void> {
    await Promise.all([...this.open].map((client) => client.close()))
  }

  private get secretsFile(): string {
    return join(this.folder, 'connector-secrets.json')
  }

  private async secrets(): Promise<Readonly<Record<string, Secrets | undefined>>> {
    try {
      return JSON.parse(await readFile(this.secretsFile, 'utf8'))
    } catch (error) {
      if (systemCode(error) === 'ENOENT') return {}
      throw error
    }
  }

  private async within<Result>(server: StoredServer, use: (client: Client) => Promise<Result>): Promise<Result> {
    const { Client, UnauthorizedError, SdkHttpError } = await import('@modelcontextprotocol/client')
    const client = new Client(
      { name: 'brisel', version: '0.1.0' },
      { versionNegotiation: { mode: 'auto', probe: { timeoutMs: probeMs } } },
    )
    this.open.add(client)
    try {
      await client.connect(await this.transportTo(server), { timeout: answerMs })
      this.states.set(server.id, 'ready')
      return await use(client)
    } catch (error) {
      const isRefused = error instanceof UnauthorizedError || (error instanceof SdkHttpError && error.status === 401)
      // One that has answered is there, whatever became of the call.
      if (isRefused || !client.getServerVersion())
        this.states.set(server.id, isRefused ? 'needs_signin' : 'unreachable')
      throw error
    } finally {
      this.open.delete(client)
      await client.close().catch(() => {})
    }
  }

  private async transportTo({ id, server }: StoredServer): Promise<Transport> {
    const secrets = (await this.secrets())[id] ?? {}
    if (server.type === 'http') {
      const { StreamableHTTPClientTransport } = await import('@modelcontextprotocol/client')
      return new StreamableHTTPClientTransport(new URL(server.url), { requestInit: { headers: { ...secrets } } })
    }
    const { StdioClientTransport, getDefaultEnvironment } = await import('@modelcontextprotocol/client/stdio')
    const { command, args = [] } = server
    return new StdioClientTransport({
      command,
      args: [...args],
      env: { ...getDefaultEnvironment(), ...secrets },
      stderr: 'ignore',
    })
  }
}

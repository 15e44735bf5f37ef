// A tool server as a program of its own, for the journey through the settings: it can find notes.
import { createInterface } from 'node:readline'

const answers = {
  initialize: {
    protocolVersion: '2025-06-18',
    capabilities: { tools: {} },
    serverInfo: { name: 'files', version: '1' },
  },
  'tools/list': { tools: [{ name: 'find_notes', inputSchema: { type: 'object' } }] },
  'tools/call': { content: [{ type: 'text', text: 'Bring a lantern.' }] },
}

createInterface(process.stdin).on('line', (line) => {
  const { id, method } = JSON.parse(line)
  if (id === undefined) return
  const result = answers[method]
  const answer = result ? { result } : { error: { code: -32601, message: 'Unknown' } }
  console.log(JSON.stringify({ jsonrpc: '2.0', id, ...answer }))
})

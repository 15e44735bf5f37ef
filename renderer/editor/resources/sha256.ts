/** Names content, in hexadecimal digits. */
export async function sha256(content: BufferSource): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', content))
  // Without the padding a byte below 16 would give a single digit: 10 has to become 0a.
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('')
}

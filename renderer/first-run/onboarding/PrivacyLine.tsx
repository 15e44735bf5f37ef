/**
 * Tells the person which data stays and which goes out.
 */
export const PrivacyLine = () => (
  <p className="welcome-privacy">
    Your designs stay on this device. AI requests are processed by your chosen provider.
  </p>
)

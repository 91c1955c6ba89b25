/** The same code counts again once it has been out of view for so long. */
const timeOutOfView = 3000;

/** The code that was read last. It stays in front of the camera for longer than it takes to read it. */
export class LastCode {
  private text = '';
  private seenAt = 0;

  /** Without a text the same one counts as seen now. */
  remember(text = this.text) {
    this.text = text;
    this.seenAt = Date.now();
  }

  forget = () => this.remember('');

  isStillInView(text: string): boolean {
    if (text !== this.text || Date.now() - this.seenAt >= timeOutOfView) return false;
    this.remember();
    return true;
  }
}

type Listener = (...args: unknown[]) => void;

// Expo gives these classes to the script, which extends them.

export class EventEmitter {
  private listeners?: Map<string, Set<Listener>>;

  private heard(name: string) {
    this.listeners ??= new Map();
    if (!this.listeners.has(name)) this.listeners.set(name, new Set());
    return this.listeners.get(name)!;
  }
  addListener(name: string, listener: Listener) {
    this.heard(name).add(listener);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.heard(name).delete(listener);
  }
  removeAllListeners(name: string) {
    this.heard(name).clear();
  }
  emit(name: string, ...args: unknown[]) {
    for (const listener of [...this.heard(name)]) listener.apply(this, args);
  }
  listenerCount(name: string) {
    return this.heard(name).size;
  }
  startObserving() {}
  stopObserving() {}
}

export class NativeModule extends EventEmitter {}

export class SharedObject extends EventEmitter {
  release() {}
}

export class SharedRef extends SharedObject {
  nativeRefType = 'unknown';
}

type Listener = (...args: unknown[]) => void;

// The base classes that Expo provides to JavaScript. Packages extend them.

export class EventEmitter {
  private listeners?: Map<string, Set<Listener>>;

  private getListeners(name: string) {
    this.listeners ??= new Map();
    if (!this.listeners.has(name)) this.listeners.set(name, new Set());
    return this.listeners.get(name)!;
  }
  addListener(name: string, listener: Listener) {
    this.getListeners(name).add(listener);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.getListeners(name).delete(listener);
  }
  removeAllListeners(name: string) {
    this.getListeners(name).clear();
  }
  emit(name: string, ...args: unknown[]) {
    for (const listener of [...this.getListeners(name)]) listener.apply(this, args);
  }
  listenerCount(name: string) {
    return this.getListeners(name).size;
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

/*
 * Turns spec files into plain types with the parsers of React Native's codegen. `readSpec` sorts
 * what a file defines into modules and views, `methodsOf` lists a module's methods, and
 * `plainType` reduces each parameter and return type to what a call can be checked against.
 */
import { readFileSync } from 'node:fs';
import { FlowParser } from '@react-native/codegen/lib/parsers/flow/parser';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser';
import type { NativeMethods, Natives, PlainType } from './natives';

type SpecModules = Pick<Natives, 'modules' | 'views'>;

/**
 * Reads the modules and views that a spec file defines. React Native's build generates their native interfaces from the
 * same file.
 */
export function readSpec(file: string): SpecModules {
  const found: SpecModules = { modules: {}, views: [] };
  // Saves parsing files that define nothing. The bracket after `codegenNativeComponent` means that
  // merely importing it isn't enough.
  if (!/TurboModuleRegistry|codegenNativeComponent[<(]/.test(readFileSync(file, 'utf8'))) {
    return found;
  }
  const parser = /\.tsx?$/.test(file) ? new TypeScriptParser() : new FlowParser();
  for (const module of Object.values<any>(parser.parseFile(file).modules)) {
    if (module.type === 'NativeModule') {
      found.modules[module.moduleName] = methodsOf(module);
    } else {
      for (const [name, { paperComponentName }] of Object.entries<any>(module.components)) {
        // A view can have a second name for the older renderer, and JavaScript may request either,
        // so both are listed.
        found.views.push(name, ...(paperComponentName ? [paperComponentName] : []));
      }
    }
  }
  return found;
}

function methodsOf({ spec, aliasMap }: any): NativeMethods {
  const methods = spec.methods.map(({ name, typeAnnotation }: any) => {
    // A method whose type is wrapped, for example as nullable, has its function type one level
    // deeper.
    const { params, returnTypeAnnotation } = typeAnnotation.typeAnnotation ?? typeAnnotation;
    const takes = params.map((parameter: any) => {
      const type = plainType(parameter.typeAnnotation, aliasMap);
      return parameter.optional ? { optional: type } : type;
    });
    return [name, { takes, returns: plainType(returnTypeAnnotation, aliasMap) }];
  });
  return Object.fromEntries(methods);
}

function plainType(type: any, aliases: any, depth = 0): PlainType {
  const inner = (next: any) => plainType(next, aliases, depth + 1);
  switch (type.type) {
    case 'PromiseTypeAnnotation':
      return { promise: type.elementType ? inner(type.elementType) : 'void' };
    case 'NullableTypeAnnotation':
      return { optional: inner(type.typeAnnotation) };
    case 'VoidTypeAnnotation':
      return 'void';
    case 'BooleanTypeAnnotation':
      return 'boolean';
    case 'StringTypeAnnotation':
      return 'string';
    case 'ArrayTypeAnnotation':
      return 'array';
    case 'FunctionTypeAnnotation':
      return 'function';
    // With a type `A` that requires a property of type `A`, the aliases are met at depths 0, 2, 4
    // and 6. The last becomes `anything`, leaving three nested objects.
    case 'TypeAliasTypeAnnotation':
      // Types can contain themselves, so stop at a certain depth.
      return depth > 5 ? 'anything' : inner(aliases[type.name]);
    case 'ObjectTypeAnnotation': {
      // Optional properties are dropped, so the result lists only what an object must have.
      const needed = (type.properties ?? []).filter((property: any) => !property.optional);
      return {
        object: Object.fromEntries(
          needed.map((property: any) => [property.name, inner(property.typeAnnotation)]),
        ),
      };
    }
    default:
      // Types without a case of their own, such as unions, become `anything` rather than causing
      // an error.
      return /^(Number|Int32|Double|Float)/.test(type.type) ? 'number' : 'anything';
  }
}

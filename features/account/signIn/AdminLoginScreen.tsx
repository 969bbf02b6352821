import { useState } from 'react';
import { signInAdmin } from '#/core/session/session';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { PasswordField } from '../PasswordField';
import { SignInPage } from './SignInPage';

/** The way into the sales back office. */
export function AdminLoginScreen() {
  const [name, setName] = useState('');
  const [password, setPassword] = useState('');
  const login = () => signInAdmin(name, password);

  return (
    <SignInPage brand={['Quorvi Solar', 'From Roof to Grid']} title="Login Here" onSubmit={login}>
      <FloatingTextInput
        label="UserName"
        inputValue={name}
        onChangeText={setName}
        autoComplete="username"
        textContentType="username"
      />
      <PasswordField label="Password" inputValue={password} onChangeText={setPassword} />
      <Button title="Login" onPress={login} />
    </SignInPage>
  );
}
